namespace Game;

/// <summary>
/// The character that hangs on a rope in a cutscene. All referenced parts are children of this object, so that a copy of this object refers
/// to its own parts.
/// </summary>
public sealed class CutscenesTarget : Component
{
    private static CutscenesTarget? _instance;

    public SceneObject? ragdoll;
    public Body? pelvis;

    /// <summary>The part of the character's body that is tied to the rope.</summary>
    public Body? rigidAnchor;

    public static CutscenesTarget? Ins => _instance.OrNone();

    protected override void OnCreated() => _instance = this;
}
