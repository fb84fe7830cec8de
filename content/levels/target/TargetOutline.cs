namespace GameContent;

/// <summary>Calculates where the target's round disc appears on the screen, and how large.</summary>
internal static class TargetOutline
{
    /// <summary>Middle and radius of the disc as it is drawn, which can differ from its real place and size.</summary>
    public static (Vector3 Middle, float Radius)? InWorld =>
        SceneTarget.Ins.OrNone()?.Get<SeenFromAfar>() is { disc.Transform: var disc }
            ? (disc.ToWorld(new Vector3(0, Bullseye.Middle, 0)), Bullseye.Size / 2 * disc.Scale.Y)
            : null;

    /// <returns>
    /// The disc's middle as fractions of the frame, and its apparent size: its radius divided by its distance from the camera. Null when
    /// the disc is behind the camera.
    /// </returns>
    public static (Vector2 Middle, float Radius)? InPicture(Camera camera)
    {
        if (InWorld is not { } disc)
            return null;
        var middle = camera.WorldToViewport(disc.Middle);
        return middle.Z > 0 ? (new Vector2(middle.X, middle.Y), disc.Radius / middle.Z) : null;
    }

    /// <summary>Whether a ball of this size at this place would cover part of the target's disc on the screen.</summary>
    public static bool Touches(Vector3 middle, float radius) => RoomAt(middle) < radius;

    /// <returns>The largest radius, in metres, that a ball at this place can have without hiding part of the target on screen.</returns>
    public static float RoomAt(Vector3 middle)
    {
        if (Camera.Main is not { } camera || InPicture(camera) is not { } target)
            return float.PositiveInfinity;
        var at = camera.WorldToViewport(middle);
        // Height of the frame in metres, at a distance of one metre from the camera.
        var frameHeight = 2 * camera.HalfHeight();
        return at.Z > 0
            ? (new Vector2((at.X - target.Middle.X) * camera.Aspect, at.Y - target.Middle.Y).Length() * frameHeight - target.Radius) * at.Z
            : float.PositiveInfinity;
    }
}
