namespace GameContent;

/// <summary>The edge of the target's disc, as it is seen.</summary>
internal static class TargetOutline
{
    /// <summary>Where it is seen, which is not where it hangs.</summary>
    public static (Vector3 Middle, float Radius)? InWorld =>
        SceneTarget.Ins.OrNone()?.Get<SeenFromAfar>() is { disc.Transform: var disc }
            ? (disc.ToWorld(new Vector3(0, Bullseye.Middle, 0)), Bullseye.Size / 2 * disc.Scale.Y)
            : null;

    /// <returns>Its middle as a share of the picture, and its radius in metres a metre from the eye; nothing once it is behind
    /// the eye.</returns>
    public static (Vector2 Middle, float Radius)? InPicture(Camera camera)
    {
        if (InWorld is not { } disc)
            return null;
        var middle = camera.WorldToViewport(disc.Middle);
        return middle.Z > 0 ? (new Vector2(middle.X, middle.Y), disc.Radius / middle.Z) : null;
    }

    /// <summary>Whether something round reaches over it in the picture.</summary>
    public static bool Touches(Vector3 middle, float radius) => RoomAt(middle) < radius;

    /// <returns>Metres that something round there may reach to each side before it touches the disc in the picture.</returns>
    public static float RoomAt(Vector3 middle)
    {
        if (Camera.Main is not { } camera || InPicture(camera) is not { } target)
            return float.PositiveInfinity;
        var at = camera.WorldToViewport(middle);
        // Of the picture's height, a metre from the eye.
        var high = 2 * camera.HalfHeight();
        return at.Z > 0
            ? (new Vector2((at.X - target.Middle.X) * camera.Aspect, at.Y - target.Middle.Y).Length() * high - target.Radius) * at.Z
            : float.PositiveInfinity;
    }
}
