namespace GameContent;

/// <summary>He flies on out of the target that he has hit, up and ahead of its pieces: nobody wants to see a winner fall.</summary>
internal sealed class BreakThrough : Component
{
    /// <summary>Metres a second.</summary>
    private static readonly Vector3 Leap = new(0, 8, 15);

    // Metres from him: what is that far to the left of him, or above or below, stays in the picture; the eye passes on his right.
    private const float Left = 1.5f, Above = 4.5f;

    private RagdollController _hero = null!;

    protected override void OnCreated()
    {
        _hero = Get<RagdollController>()!;
        SceneTarget.sceneWinEventStaticEvent += FlyOn;
    }

    protected override void OnDestroyed() => SceneTarget.sceneWinEventStaticEvent -= FlyOn;

    private void FlyOn(SceneObject winner)
    {
        if (SceneTarget.Ins?.shatterParent.OrNone() is not { } pieces)
            return;
        var limbs = _hero.AllBelow<Collider>(inactive: true);
        if (_hero.ragdollObject.OrNone() is { } body)
            limbs.AddRange(body.AllBelow<Collider>(inactive: true));
        foreach (var piece in pieces.AllBelow<Collider>())
        {
            var way = piece.Transform.Position - _hero.position;
            if (way.X > -Left && Math.Abs(way.Y) < Above)
                piece.Object.SetActive(false);
            foreach (var limb in limbs)
                PhysicsWorld.Ignore(limb, piece);
        }
        _hero.SetConstantForce(Vector3.Zero);
        _hero.SetWholeRagdollVelocity(Leap);
    }
}
