namespace GameContent;

/// <summary>
/// Celebrates a won mission. A target behind the parked cars unfolds during each shot. When the last car is hit, this target flies apart,
/// people cheer, and there are confetti and fireworks.
/// </summary>
internal sealed class VictoryShow : Component
{
    /// <summary>Distance from the car that was hit last to the confetti cannon on each side, in metres.</summary>
    private const float CannonOffset = 7;

    private const float CannonScale = 1.2f;

    /// <summary>Time between two volleys of fireworks, in seconds.</summary>
    private const float VolleyInterval = 0.55f;

    private static readonly Color[] Rockets = [Palette.Yellow, Palette.Pink, Palette.ConeOrange];

    /// <summary>The cheering people stand this far behind the car that was hit last, in metres. The trees are farther back.</summary>
    private const float PeopleDepth = 5.2f;

    /// <summary>Offset from the last parked car to the target, in metres. No shot can reach the target.</summary>
    private static readonly Vector3 ToTarget = new(14, 0, 6.6f);

    /// <summary>Scale of the target behind the cars, compared to the target at a level's flag pole.</summary>
    private const float TargetSize = 0.62f;

    /// <summary>Time that the target takes to fold up again, in seconds. Unfolded, it would block the view from the slingshot.</summary>
    private const float FoldingTime = 0.5f;

    /// <summary>The cheering people. Hidden until the mission is won, because cars may land where they stand.</summary>
    public SceneObject people = null!;

    private FinishBoard _board = null!;
    private ShotCamera? _camera;
    private ParticleSystem[] _parts = [];

    public static void Put(SceneBuilder s)
    {
        var place = s.Object("Jubilee");
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            PartyLooks.ConfettiCannon(
                s.Object(
                    "Cannon",
                    place,
                    new Vector3(side * CannonOffset, 0, -1),
                    new Vector3(-76, side * -35, 0),
                    new Vector3(CannonScale)
                ),
                120
            );
        for (var i = 0; i < Rockets.Length; i++)
            PartyLooks.Firework(
                s.Object("Rocket", place, new Vector3((i - 1) * 16, 30 + i % 2 * 6, 60), default, new Vector3(1.6f)),
                Rockets[i]
            );
        var jubilee = place.Add<VictoryShow>();
        jubilee._board = FinishBoard.Put(s, ToTarget, TargetSize, FinishBoard.BrightRings);
        var people = jubilee.people = s.Object("People", place);
        for (var i = -1; i <= 1; i++)
            Onlookers.Put(s, people, new Vector3(i * 12.6f, 0, PeopleDepth), 0, i & 1);
        people.SetActive(false);
    }

    protected override void OnFirstFrame()
    {
        _parts = [.. AllBelow<ParticleSystem>()];
        _board.Transform.Position += AimingView.LastCarDistance * Vector3.UnitX;
        _board.unfolded = 0;
        _camera = Search.First<ShotCamera>();
    }

    protected override void LateStep() =>
        _board.unfolded = _camera.OrNone() is { IsAway: true } ? 1 : Math.Max(_board.unfolded - Time.Delta / FoldingTime, 0);

    public void Begin(Vector3 at)
    {
        Transform.Position = at with { Z = 0 };
        people.Transform.Position = new Vector3(at.X, 0, 0);
        people.SetActive(true);
        Search.First<ShotCamera>()?.Watch(at);
        _board.Break(_board.Transform.Position - 2 * Vector3.UnitX);
        SfxManager.Instance?.PlaySound(ClipType.fanfare);
        for (var i = 0; i < 3; i++)
            CallLater(Fire, i * VolleyInterval);
    }

    private void Fire()
    {
        foreach (var part in _parts)
            part.Play();
    }
}
