namespace GameContent;

/// <summary>Up to the kick, a finger that moves turns the way of the ball: it leads to a mark on the goal line.</summary>
internal sealed class KickAim : Component
{
    private const int Arrows = 13;
    private const float Gap = 1.9f;

    private TransformMoveOnInput _mark = null!;
    private Vector3 _weak, _strong;

    public static void Put(SceneBuilder s, float distance, float reach)
    {
        var aim = s.Put("Aim", Line, Paints.Matte, null, Pitch.Spot).WithoutShadow().Add<KickAim>();
        var mark = aim._mark = s.Object("Mark", s.Object("GoalLine", at: new Vector3(0, 0, distance))).Add<TransformMoveOnInput>();
        (mark.moveRangeMinMax, mark.multipierByVelocityMultiplier, mark.viewportPercentToMaxPos) = (reach, 12, 0.3f);
    }

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += End;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= End;

    protected override void OnFirstFrame()
    {
        if (LevelUpgrades.Ins is { } kick)
            (_weak, _strong) = (kick.startVelocityMin, kick.startVelocityMax);
    }

    protected override void FrameStep()
    {
        if (LevelUpgrades.Ins is not { } kick)
            return;
        var way = _mark.Transform.Position - Transform.Position;
        var aside = way.X / way.Z;
        Transform.LocalEuler = new Vector3(0, MathF.Atan(aside) * Maths.ToDegrees, 0);
        kick.startVelocityMin = _weak with { X = _weak.Z * aside };
        kick.startVelocityMax = _strong with { X = _strong.Z * aside };
    }

    private void End()
    {
        _mark.GameplayStop();
        Object.SetActive(false);
    }

    public static Mesh Line => ContentStore.Shared("mesh kick aim", static () =>
    {
        var mesh = new MeshBuilder(866) { Variation = 0 }.Paint(Palette.ConeOrange);
        for (var i = 0; i < Arrows; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Beam(new(side * 0.6f, 0.03f, 1.2f + i * Gap), new(0, 0.03f, 1.8f + i * Gap), 0.36f, 0.03f);
        return mesh.Build("kick aim");
    });
}
