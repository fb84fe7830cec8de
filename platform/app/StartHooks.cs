namespace Stage;

/// <summary>The steps that the game adds to fixed points of the start, in order.</summary>
public sealed class StartHooks
{
    public List<Action> ProgramLoaded { get; } = [];

    public List<Action> BeforeFirstScene { get; } = [];

    public List<Action> AfterFirstScene { get; } = [];
}
