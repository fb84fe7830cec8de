namespace Stage;

/// <summary>Spaces between a collider and its body. A body's frame has the pose of its object without the scale.</summary>
internal static class Frames
{
    /// <summary>Converts a transform's space to that of one of its parents. Exact as long as nothing between them moves.</summary>
    public static Matrix4x4 Below(Transform at, Transform above)
    {
        var result = Matrix4x4.Identity;
        for (; !ReferenceEquals(at, above); at = at.ParentRef!)
            result *= Matrix4x4.CreateScale(at.LocalScale) * Matrix4x4.CreateFromQuaternion(at.LocalRotation) *
                Matrix4x4.CreateTranslation(at.LocalPosition);
        return result;
    }

    /// <summary>Converts a transform's space to its frame: its scale, including any skew from non-uniform scales of its parents.</summary>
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
