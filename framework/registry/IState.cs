namespace Palvane;

/// <summary>A state of the application's state machine.</summary>
public interface IState
{
    string Identifier { get; }

    event Action? Exited;
}
