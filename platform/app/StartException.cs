namespace Stage;

/// <summary>The game cannot start. The message tells the player why.</summary>
public sealed class StartException(string message, Exception? cause = null) : Exception(message, cause);
