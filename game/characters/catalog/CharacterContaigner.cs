namespace Game.Character;

/// <summary>Sits on the root of a character template and names its pieces.</summary>
public sealed class CharacterContaigner : BehaviourSingleton<CharacterContaigner>
{
    /// <summary>The animated body.</summary>
    public SceneObject? character;

    /// <summary>The same body in T-pose, with the ragdoll.</summary>
    public SceneObject? characterTpos;
    public SceneObject? ragdollObject;
    public Body? ragdollMainRigid;
    public Body? ragdollChest;
    public Body? ragdollHead;
}
