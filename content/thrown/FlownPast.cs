namespace GameContent;

/// <summary>Whoever has come as far as the target, but beside it or over it, is told so: the metres that were left would say that he had all but hit it.</summary>
internal sealed class FlownPast : Component
{
    // Metres from its middle to each side, and above its foot.
    public float half, high;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || GameManager.win || Stuntman.Thrown is not { ragdollMainRigid: { } body } || Get<SceneTarget>() is not { } target)
            return;
        var way = body.Position - Transform.Position;
        var aside = Math.Abs(way.X) - half;
        // As it was when he came past; who has come to rest before that was beside it if less was missing ahead.
        Enabled = way.Z < 0;
        target.MissedBy = aside > Math.Max(-way.Z, 0) ? new Vector2(MathF.CopySign(aside, way.X), 0)
            : way.Z >= 0 && way.Y > high ? new Vector2(0, way.Y - high) : default;
    }
}
