// Part of every program that is built with the sanitizers. The graphics driver never frees some of its memory. Here it
// stays loaded to the end, so that the leak check can recognise the driver's leaks by its name and leave them out.
// The functions are weak because the practice world and the program that contains it both bring this file.
extern "C" [[gnu::weak]] int dlclose(void*) {
    return 0;
}

extern "C" [[gnu::weak]] const char* __lsan_default_suppressions() {
    return "leak:_dri.so\n";
}
