namespace Game;

/// <summary>A racer: a flag and a nickname.</summary>
public sealed class PlayerParamsClass
{
    public Sprite? flag;
    public string nick = "";

    private bool? isReady;

    /// <summary>Whether the racer has a flag and a name. Determined on the first read and then kept.</summary>
    public bool IsReady => isReady ??= flag != null && nick.Length > 0;
}
