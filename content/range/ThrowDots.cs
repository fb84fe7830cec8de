namespace GameContent;

/// <summary>
/// Dots that show, before the run, how far the chosen weapon throws the character if the scale is stopped in the green field.
/// </summary>
internal sealed class ThrowDots : Component
{
    private const int Count = 20;

    /// <summary>Diameter of a dot in metres.</summary>
    private const float DotSize = 0.24f;

    private readonly Transform[] _dots = new Transform[Count];
    private Vector3 _shownVelocity;

    /// <param name="from">The middle of the character.</param>
    public static void Put(SceneBuilder s, Vector3 from)
    {
        var dots = s.Object("ThrowDots", at: from).Add<ThrowDots>();
        for (var i = 0; i < Count; i++)
            dots._dots[i] = s.Put(
                    "Dot",
                    s.Shared(
                        "mesh throw dot",
                        static () =>
                            new MeshBuilder { Variation = 0 }
                                .Paint(Palette.Yellow.WithAlpha(0))
                                .Blob(default, DotSize, 0)
                                .Build("throw dot")
                    ),
                    Paints.Shining,
                    dots.Object
                )
                .WithoutShadow()
                .Transform;
    }

    protected override void FrameStep()
    {
        if (GameManager.inGameplay)
        {
            Object.SetActive(false);
            return;
        }
        if (
            LevelUpgrades.Ins?.GetStartingVelocity(CarParameterManager.Instance?.AvgUpgradesLvl ?? 0) is not { } velocity
            || velocity == _shownVelocity
        )
            return;
        _shownVelocity = velocity;
        var gravity = PhysicsWorld.Gravity;
        var seconds = (velocity.Y + MathF.Sqrt(velocity.Y * velocity.Y - 2 * gravity.Y * Transform.Position.Y)) / -gravity.Y;
        for (var i = 0; i < Count; i++)
        {
            var time = seconds * (i + 1) / Count;
            _dots[i].LocalPosition = (velocity + gravity * (time / 2)) * time;
        }
    }
}
