namespace Stage;

/// <summary>Anchor and rotation of a limb in the modelled pose, relative to the body part to which it is connected.</summary>
internal readonly record struct JointRest(Vector3 Anchor, Quaternion Turn)
{
    public static JointRest Measure(Transform own, Vector3 anchor, Transform neighbour) =>
        new(neighbour.ToLocal(own.ToWorld(anchor)), Quaternion.Normalize(Quaternion.Conjugate(neighbour.Rotation) * own.Rotation));
}
