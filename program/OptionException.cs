namespace Program;

/// <summary>Thrown when the command line asks for something that does not exist.</summary>
internal sealed class OptionException(string message) : Exception(message);
