namespace Stage;

/// <summary>Receives the calls of an object outside the game, by the names of its methods and on any thread.</summary>
public interface INativeListener
{
    void Receive(string method, params object?[] arguments);
}
