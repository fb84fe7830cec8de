namespace Game;

/// <summary>
/// The character that a cutscene hangs on a rope. All referenced parts are below this object, so that a copy refers to its own parts.
/// </summary>
public sealed class CutscenesTarget : Component
{
    private static CutscenesTarget? _instance;

    public SceneObject? ragdoll;
    public Body? pelvis;

    /// <summary>The body that the spring holds.</summary>
    public Body? rigidAnchor;

    public static CutscenesTarget? Ins => _instance.OrNone();

    protected override void OnCreated() => _instance = this;
}
