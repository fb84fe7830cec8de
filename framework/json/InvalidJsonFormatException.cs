namespace Palvane.Serialization.Json;

public class InvalidJsonFormatException : Exception
{
    public InvalidJsonFormatException()
    {
    }

    public InvalidJsonFormatException(string message)
        : base(message)
    {
    }

    public InvalidJsonFormatException(string message, Exception inner)
        : base(message, inner)
    {
    }
}
