namespace Stage;

/// <summary>
/// Receives calls from code outside the game, such as an advertising service. The method is given by its name, and calls can come from any
/// thread.
/// </summary>
public interface INativeListener
{
    void Receive(string method, params object?[] arguments);
}
