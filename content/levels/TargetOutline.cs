namespace GameContent;

/// <summary>The edge of the target's disc, as it is seen.</summary>
internal static class TargetOutline
{
    /// <summary>Whether something round reaches over it in the picture.</summary>
    public static bool Touches(Vector3 middle, float radius)
    {
        if (Camera.Main is not { } camera || SceneTarget.Ins.OrNone()?.Get<SeenFromAfar>() is not { disc.Transform: var disc })
            return false;
        var target = camera.WorldToViewport(disc.ToWorld(new Vector3(0, Bullseye.Middle, 0)));
        var at = camera.WorldToViewport(middle);
        if (target.Z <= 0 || at.Z <= 0)
            return false;
        // Of the picture's height, a metre from the eye.
        var high = 2 * camera.HalfHeight();
        var off = new Vector2((at.X - target.X) * camera.Aspect, at.Y - target.Y).Length() * high;
        return off < radius / at.Z + Bullseye.Size / 2 * disc.Scale.Y / target.Z;
    }
}
