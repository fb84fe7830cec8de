namespace GameContent;

/// <summary>
/// Before the run, dots show where the chosen weapon throws him if it is stopped in the green: the choice is seen before it is
/// made.
/// </summary>
internal sealed class ThrowDots : Component
{
    private const int Count = 20;

    /// <summary>Metres, of a dot.</summary>
    private const float Size = 0.24f;

    private readonly Transform[] _dots = new Transform[Count];
    private Vector3 _thrown;

    /// <param name="from">The middle of the one who is thrown.</param>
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
                                .Blob(default, Size, 0)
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
            LevelUpgrades.Ins?.GetStartingVelocity(CarParameterManager.Instance?.AvgUpgradesLvl ?? 0) is not { } thrown
            || thrown == _thrown
        )
            return;
        _thrown = thrown;
        var gravity = PhysicsWorld.Gravity;
        var seconds = (thrown.Y + MathF.Sqrt(thrown.Y * thrown.Y - 2 * gravity.Y * Transform.Position.Y)) / -gravity.Y;
        for (var i = 0; i < Count; i++)
        {
            var at = seconds * (i + 1) / Count;
            _dots[i].LocalPosition = (thrown + gravity * (at / 2)) * at;
        }
    }
}
