namespace Game;

/// <summary>
/// The character that a cutscene hangs on its rope. What it names lies below it, so that a copy knows its own parts.
/// </summary>
public sealed class CutscenesTarget : Component
{
    private static CutscenesTarget? _instance;

    public SceneObject? ragdoll;
    public Body? pelvis;

    /// <summary>Held by the spring.</summary>
    public Body? rigidAnchor;

    public static CutscenesTarget? Ins => _instance.OrNone();

    protected override void OnCreated() => _instance = this;
}
