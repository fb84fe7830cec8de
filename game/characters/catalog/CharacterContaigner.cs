namespace Game.Character;

/// <summary>Sits on the root of a character template and names its pieces.</summary>
public sealed class CharacterContaigner : BehaviourSingleton<CharacterContaigner>
{
    /// <summary>The animated body.</summary>
    public SceneObject? character;

    /// <summary>The character's body in T-pose, with the ragdoll.</summary>
    public SceneObject? characterTpos;
    public SceneObject? ragdollObject;
    public Body? ragdollMainRigid;
    public Body? ragdollChest;
    public Body? ragdollHead;

    /// <summary>Moves objects that must survive a change of characters to a safe parent.</summary>
    public void TrySaveCustomReparentes(List<TransformValues> values, Transform safeParent)
    {
        foreach (var value in values)
            value.TrySafeParent(safeParent);
    }

    /// <summary>Attaches the kept objects to the bones of this character.</summary>
    public void TryCustomReparent(List<TransformValues> values)
    {
        foreach (var value in values)
        {
            Reparent(value, character, value.originTransform.OrNone());
            Reparent(value, characterTpos, null);
        }
    }

    private static void Reparent(TransformValues value, SceneObject? body, Transform? kept)
    {
        if (body == null)
            return;
        var moved = kept ?? body.Transform.FindChildRecursively(value.transName);
        if (moved is not null && body.Transform.FindChildRecursively(value.parentName) is { } parent)
            value.RestoreTransform(moved, parent);
    }
}
