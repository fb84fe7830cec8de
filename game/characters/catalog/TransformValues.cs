namespace Game.Character;

/// <summary>
/// Stores where an object is attached to a character, so that it can be attached to the next character in the same place.
/// </summary>
public sealed class TransformValues
{
    public TransformValues(Transform transform, bool useOriginTransform)
    {
        transName = transform.Name;
        parentName = transform.Parent?.Name ?? "";
        localPosition = transform.LocalPosition;
        localRotation = transform.LocalRotation;
        localScale = transform.LocalScale;
        if (useOriginTransform)
            originTransform = transform;
    }

    public string transName { get; }

    public string parentName { get; }

    public Vector3 localPosition { get; }

    public Quaternion localRotation { get; }

    public Vector3 localScale { get; }

    /// <summary>The object that is moved to the next character, or null if that character has its own object of the same name.</summary>
    public Transform? originTransform { get; }

    public void TrySafeParent(Transform parent) => originTransform.OrNone()?.SetParent(parent);

    public void RestoreTransform(Transform transform, Transform parent)
    {
        transform.SetParent(parent);
        transform.LocalPosition = localPosition;
        transform.LocalRotation = localRotation;
        transform.LocalScale = localScale;
    }
}
