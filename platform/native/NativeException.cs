namespace Stage;

/// <summary>A class, method or object outside the game does not exist or has failed.</summary>
public sealed class NativeException(string message) : Exception(message);
