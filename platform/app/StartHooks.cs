namespace Stage;

/// <summary>
/// Functions that the game wants to run at certain points while the program starts, for example before the first scene is loaded.
/// </summary>
public sealed class StartHooks
{
    public List<Action> ProgramLoaded { get; } = [];

    public List<Action> BeforeFirstScene { get; } = [];

    public List<Action> AfterFirstScene { get; } = [];
}
