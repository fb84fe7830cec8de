namespace Game.Character;

/// <summary>Refers to the bodies and other parts of a character. Attached to the root object of each character template.</summary>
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

    /// <summary>Moves objects to a parent that isn't destroyed when another character replaces this one.</summary>
    public void TrySaveCustomReparentes(List<TransformValues> values, Transform safeParent)
    {
        foreach (var value in values)
            value.TrySafeParent(safeParent);
    }

    /// <summary>Attaches objects that were kept from the previous character to the bones of this one.</summary>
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
