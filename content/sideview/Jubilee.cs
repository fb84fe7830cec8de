namespace GameContent;

/// <summary>
/// A target rises behind the parked cars as somebody flies at them. When the last of them is hit it flies apart; people cheer,
/// with confetti from both sides, and fireworks.
/// </summary>
internal sealed class Jubilee : Component
{
    private const float Aside = 7;

    private const float Large = 1.2f;

    /// <summary>Seconds from one volley to the next.</summary>
    private const float Pause = 0.55f;

    private static readonly Color[] Rockets = [Palette.Yellow, Palette.Pink, Palette.ConeOrange];

    /// <summary>Metres: before the trees.</summary>
    private const float BehindWreck = 5.2f;

    /// <summary>Metres from the last parked car to the target: no shot comes there.</summary>
    private static readonly Vector3 ToTarget = new(14, 0, 6.6f);

    /// <summary>Of the one at a flag pole.</summary>
    private const float TargetSize = 0.62f;

    /// <summary>Seconds until it is down again: from the slingshot it would stand behind all that one looks at.</summary>
    private const float Folding = 0.5f;

    /// <summary>Until then nobody stands where cars come down.</summary>
    public SceneObject people = null!;

    private FinishBoard _board = null!;
    private ShotEye? _eye;
    private ParticleSystem[] _parts = [];

    public static void Put(SceneBuilder s)
    {
        var place = s.Object("Jubilee");
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            PartyLooks.ConfettiCannon(
                s.Object("Cannon", place, new Vector3(side * Aside, 0, -1), new Vector3(-76, side * -35, 0), new Vector3(Large)),
                120
            );
        for (var i = 0; i < Rockets.Length; i++)
            PartyLooks.Firework(
                s.Object("Rocket", place, new Vector3((i - 1) * 16, 30 + i % 2 * 6, 60), default, new Vector3(1.6f)),
                Rockets[i]
            );
        var jubilee = place.Add<Jubilee>();
        jubilee._board = FinishBoard.Put(s, ToTarget, TargetSize, FinishBoard.Bright);
        var people = jubilee.people = s.Object("People", place);
        for (var i = -1; i <= 1; i++)
            Onlookers.Put(s, people, new Vector3(i * 12.6f, 0, BehindWreck), 0, i & 1);
        people.SetActive(false);
    }

    protected override void OnFirstFrame()
    {
        _parts = [.. AllBelow<ParticleSystem>()];
        _board.Transform.Position += WideView.LastCar * Vector3.UnitX;
        _board.stands = 0;
        _eye = Search.First<ShotEye>();
    }

    protected override void LateStep() =>
        _board.stands = _eye.OrNone() is { IsAway: true } ? 1 : Math.Max(_board.stands - Time.Delta / Folding, 0);

    public void Begin(Vector3 at)
    {
        Transform.Position = at with { Z = 0 };
        people.Transform.Position = new Vector3(at.X, 0, 0);
        people.SetActive(true);
        Search.First<ShotEye>()?.Watch(at);
        _board.Break(_board.Transform.Position - 2 * Vector3.UnitX);
        SfxManager.Instance?.PlaySound(ClipType.fanfare);
        for (var i = 0; i < 3; i++)
            CallLater(Fire, i * Pause);
    }

    private void Fire()
    {
        foreach (var part in _parts)
            part.Play();
    }
}
