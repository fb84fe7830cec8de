namespace Stage;

/// <summary>A class, method or object outside the game that isn't there, or that failed.</summary>
public sealed class NativeException(string message) : Exception(message);
