// Part of every program that is built with the sanitizers. The graphics driver never frees what it makes once: here it
// stays loaded to the end, so that its leaks can be told from the game's.
// Weak, because the practice world and the program that holds it both bring this file.
extern "C" [[gnu::weak]] int dlclose(void*) {
    return 0;
}

extern "C" [[gnu::weak]] const char* __lsan_default_suppressions() {
    return "leak:_dri.so\n";
}
