// The body of a thoroughbred of 16 hands, standing square: the hooves at height 0, the girth over the origin.
#include "horse/horse.h"

namespace art::horse {

Clay sculptBody() {
    Clay clay;
    // Trunk, from the buttocks to the breast.
    clay.limb({{{0, 1.33f, -0.74f}, 0.170f, 0.17f, 0.12f},
               {{0, 1.32f, -0.64f}, 0.255f, 0.20f, 0.205f},
               {{0, 1.30f, -0.50f}, 0.310f, 0.22f, 0.250f},
               {{0, 1.28f, -0.34f}, 0.318f, 0.26f, 0.262f},
               {{0, 1.24f, -0.16f}, 0.318f, 0.31f, 0.276f},
               {{0, 1.22f, 0.04f}, 0.312f, 0.338f, 0.278f},
               {{0, 1.22f, 0.22f}, 0.330f, 0.348f, 0.250f},
               {{0, 1.22f, 0.40f}, 0.345f, 0.325f, 0.212f},
               {{0, 1.22f, 0.54f}, 0.290f, 0.275f, 0.180f},
               {{0, 1.22f, 0.64f}, 0.200f, 0.180f, 0.140f}},
              0.05f);
    // Withers.
    clay.limb({{{0, 1.47f, -0.06f}, 0.06f, 0.08f, 0.06f},
               {{0, 1.52f, 0.14f}, 0.080f, 0.10f, 0.050f},
               {{0, 1.550f, 0.30f}, 0.088f, 0.10f, 0.050f},
               {{0, 1.540f, 0.44f}, 0.085f, 0.10f, 0.052f}},
              0.13f);
    // Neck, from its root in the shoulder to the poll.
    clay.limb({{{0, 1.28f, 0.40f}, 0.30f, 0.30f, 0.150f},
               {{0, 1.395f, 0.555f}, 0.270f, 0.270f, 0.125f},
               {{0, 1.540f, 0.715f}, 0.212f, 0.218f, 0.095f},
               {{0, 1.700f, 0.860f}, 0.162f, 0.168f, 0.078f},
               {{0, 1.845f, 0.985f}, 0.128f, 0.132f, 0.069f},
               {{0, 1.940f, 1.075f}, 0.094f, 0.108f, 0.062f}},
              0.10f);
    clay.ball({0.05f, 1.13f, 0.64f}, {0.085f, 0.15f, 0.10f}, 0.08f, {-12, 0, 0});  // breast muscles
    // Head, along a line from the poll (0) to the lips (0.6), and up from it to brow and nose.
    auto onHead = [](float side, float along, float up) {
        return glm::vec3(side, 1.955f - 0.777f * along + 0.631f * up, 1.095f + 0.631f * along + 0.777f * up);
    };
    auto headBall = [&](float side, float along, float up, glm::vec3 radius, float melt) {
        clay.ball(onHead(side, along, up), {radius.x, radius.z, radius.y}, melt, {51, 0, 0});  // side, along, up
    };
    clay.limb({{onHead(0, 0.00f, 0), 0.064f, 0.075f, 0.058f},
               {onHead(0, 0.08f, 0), 0.086f, 0.108f, 0.077f},
               {onHead(0, 0.17f, 0), 0.084f, 0.122f, 0.074f},
               {onHead(0, 0.28f, 0), 0.074f, 0.098f, 0.057f},
               {onHead(0, 0.39f, 0), 0.062f, 0.069f, 0.044f},
               {onHead(0, 0.49f, 0), 0.053f, 0.055f, 0.041f},
               {onHead(0, 0.560f, -0.002f), 0.045f, 0.044f, 0.039f}},
              0.035f);
    headBall(0.050f, 0.100f, -0.070f, {0.034f, 0.105f, 0.070f}, 0.035f);  // cheek
    headBall(0.052f, 0.245f, -0.005f, {0.018f, 0.090f, 0.014f}, 0.030f);  // crest below the eye
    headBall(0.060f, 0.130f, 0.052f, {0.024f, 0.034f, 0.022f}, 0.030f);   // brow
    headBall(0.064f, 0.152f, 0.030f, {0.020f, 0.022f, 0.018f}, 0.008f);   // eye
    headBall(0.027f, 0.545f, 0.014f, {0.021f, 0.032f, 0.026f}, 0.028f);   // nostril
    headBall(0, 0.585f, -0.010f, {0.034f, 0.030f, 0.034f}, 0.030f);       // upper lip
    headBall(0, 0.540f, -0.050f, {0.026f, 0.034f, 0.018f}, 0.018f);       // lower lip
    // Ears, hollow in front.
    clay.limb({{{0.046f, 1.970f, 1.090f}, 0.023f, 0.023f, 0.024f},
               {{0.052f, 2.020f, 1.102f}, 0.020f, 0.020f, 0.029f},
               {{0.055f, 2.070f, 1.118f}, 0.015f, 0.015f, 0.024f},
               {{0.053f, 2.115f, 1.136f}, 0.009f, 0.009f, 0.013f},
               {{0.049f, 2.145f, 1.150f}, 0.005f, 0.005f, 0.006f}},
              0.016f);
    clay.carve({0.056f, 2.055f, 1.138f}, {0.014f, 0.052f, 0.014f}, 0.010f, {19, 0, 0});

    // Foreleg.
    clay.ball({0.135f, 1.28f, 0.44f}, {0.070f, 0.30f, 0.13f}, 0.10f, {28, 0, 0});   // shoulder blade
    clay.ball({0.145f, 1.06f, 0.46f}, {0.070f, 0.15f, 0.14f}, 0.10f, {-35, 0, 0});  // upper arm
    clay.limb({{{0.135f, 1.06f, 0.47f}, 0.125f, 0.130f, 0.075f},
               {{0.135f, 0.93f, 0.475f}, 0.094f, 0.098f, 0.068f},
               {{0.134f, 0.80f, 0.485f}, 0.070f, 0.070f, 0.056f},
               {{0.132f, 0.66f, 0.495f}, 0.050f, 0.048f, 0.042f},
               {{0.130f, 0.56f, 0.500f}, 0.042f, 0.039f, 0.037f},
               {{0.129f, 0.505f, 0.502f}, 0.046f, 0.040f, 0.042f},
               {{0.128f, 0.445f, 0.498f}, 0.036f, 0.037f, 0.034f},
               {{0.127f, 0.34f, 0.494f}, 0.027f, 0.036f, 0.027f},
               {{0.126f, 0.25f, 0.492f}, 0.028f, 0.037f, 0.028f},
               {{0.125f, 0.205f, 0.494f}, 0.036f, 0.043f, 0.035f},
               {{0.125f, 0.145f, 0.518f}, 0.030f, 0.031f, 0.030f},
               {{0.125f, 0.095f, 0.540f}, 0.038f, 0.038f, 0.039f}},
              0.06f);
    clay.limb({{{0.125f, 0.085f, 0.543f}, 0.040f, 0.040f, 0.041f},
               {{0.125f, 0.040f, 0.555f}, 0.052f, 0.048f, 0.050f},
               {{0.125f, -0.020f, 0.570f}, 0.062f, 0.054f, 0.057f}},
              0.012f);

    // Hind leg.
    clay.ball({0.120f, 1.22f, -0.62f}, {0.125f, 0.27f, 0.19f}, 0.09f, {8, 0, 0});
    clay.limb({{{0.125f, 1.24f, -0.56f}, 0.200f, 0.200f, 0.125f},
               {{0.136f, 1.06f, -0.560f}, 0.175f, 0.178f, 0.110f},
               {{0.142f, 0.93f, -0.595f}, 0.125f, 0.128f, 0.084f},
               {{0.140f, 0.81f, -0.665f}, 0.078f, 0.082f, 0.060f},
               {{0.136f, 0.69f, -0.740f}, 0.049f, 0.055f, 0.043f},
               {{0.133f, 0.60f, -0.780f}, 0.047f, 0.056f, 0.042f},
               {{0.131f, 0.52f, -0.785f}, 0.041f, 0.044f, 0.038f},
               {{0.130f, 0.40f, -0.777f}, 0.031f, 0.036f, 0.030f},
               {{0.129f, 0.28f, -0.768f}, 0.030f, 0.038f, 0.029f},
               {{0.128f, 0.215f, -0.762f}, 0.037f, 0.043f, 0.036f},
               {{0.128f, 0.150f, -0.738f}, 0.031f, 0.032f, 0.030f},
               {{0.128f, 0.095f, -0.715f}, 0.038f, 0.038f, 0.039f}},
              0.07f);
    clay.ball({0.133f, 0.645f, -0.825f}, {0.022f, 0.045f, 0.024f}, 0.035f);  // point of hock
    clay.limb({{{0.128f, 0.085f, -0.712f}, 0.040f, 0.040f, 0.041f},
               {{0.128f, 0.040f, -0.700f}, 0.051f, 0.047f, 0.049f},
               {{0.128f, -0.020f, -0.686f}, 0.060f, 0.053f, 0.055f}},
              0.012f);
    // What shows under a fine coat: grooves of neck, shoulder and quarters, the hollow of the flank, the point of the
    // hip.
    auto groove = [&](glm::vec3 near, float length, float wide, float depth, float slant) {
        glm::vec3 on = clay.onSurface(near), out = clay.normal(on, 0.03f);
        clay.carve(on + out * (0.05f - depth), {0.05f, length, wide}, 0.045f, {slant, 0, 0});
    };
    groove({0.09f, 1.52f, 0.87f}, 0.18f, 0.030f, 0.004f, 42);    // jugular
    groove({0.24f, 1.33f, 0.27f}, 0.20f, 0.035f, 0.007f, 24);    // behind the shoulder blade
    groove({0.24f, 1.06f, 0.27f}, 0.14f, 0.035f, 0.008f, -18);   // behind the elbow
    groove({0.29f, 1.17f, -0.33f}, 0.13f, 0.070f, 0.010f, -15);  // flank
    groove({0.22f, 1.12f, -0.70f}, 0.24f, 0.022f, 0.007f, 12);   // between the muscles of the quarter
    groove({0.13f, 0.84f, 0.47f}, 0.12f, 0.018f, 0.004f, 2);     // forearm
    groove({0.13f, 0.84f, -0.64f}, 0.12f, 0.020f, 0.004f, 30);   // gaskin
    clay.ball({0.222f, 1.425f, -0.370f}, {0.020f, 0.020f, 0.036f}, 0.08f);
    clay.ball({0.175f, 1.015f, -0.430f}, {0.030f, 0.045f, 0.036f}, 0.08f);
    clay.ball({0.165f, 0.860f, 0.505f}, {0.030f, 0.090f, 0.035f}, 0.05f);
    clay.cutBelow(0);
    return clay;
}

}  // namespace art::horse
