/*
 * Callback without arguments or result, the type of the banner events.
 */
namespace Game;

public delegate void InitializationDelegate();
