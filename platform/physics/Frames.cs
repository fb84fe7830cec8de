namespace Stage;

/// <summary>
/// Converts positions between a collider and its body. The coordinate system of a body has the position and rotation of its object, but not
/// the scale.
/// </summary>
internal static class Frames
{
    /// <summary>Returns the transformation from an object's local space to that of one of its parents.</summary>
    public static Matrix4x4 Below(Transform at, Transform above)
    {
        var result = Matrix4x4.Identity;
        for (; !ReferenceEquals(at, above); at = at.ParentRef!)
            result *= Matrix4x4.CreateScale(at.LocalScale) * Matrix4x4.CreateFromQuaternion(at.LocalRotation) *
                Matrix4x4.CreateTranslation(at.LocalPosition);
        return result;
    }

    /// <summary>
    /// Returns an object's scale as a transformation. It can include a skew if parents have different scales for x, y and z.
    /// </summary>
    public static Matrix4x4 ScaleOf(Transform at)
    {
        var even = true;
        for (var above = at.ParentRef; above is not null && even; above = above.ParentRef)
        {
            var scale = above.LocalScale;
            even = scale.X == scale.Y && scale.Y == scale.Z;
        }
        if (even)
            return Matrix4x4.CreateScale(at.Scale);
        var world = at.WorldRef;
        world.Translation = Vector3.Zero;
        return world * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(at.Rotation));
    }
}
