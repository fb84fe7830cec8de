namespace Palvane;

/// <summary>A state of the state service.</summary>
public interface IState
{
    string Identifier { get; }

    event Action? Exited;
}
