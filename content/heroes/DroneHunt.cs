namespace GameContent;

/// <summary>He shoots at the drone that is tapped, fist first.</summary>
internal sealed class DroneHunt : Trick
{
    /// <summary>Pixels from the finger to one that is far off.</summary>
    private const float Reach = 200;

    /// <summary>Metres a second: aside and down, and up at the most.</summary>
    private const float Turn = 22, Climb = 3;

    private const float Grip = 8;

    /// <summary>Seconds that a finger has to find the next drone before he falls: it is there to tap, not to be held down.</summary>
    private const float Patience = 3.5f;

    /// <summary>Metres a second, on the way to one: he is there as soon as it is tapped.</summary>
    private const float Dash = 44;

    /// <summary>Metres a second upward, off what he has smashed.</summary>
    private const float Rebound = 8;

    private Drone? _prey;

    /// <summary>Metres a second, before he shot at it.</summary>
    private float? _pace;

    private bool _hasBegun;
    private HeroHand _hand = null!;

    public override string Hint => "tap_the_drones";

    public override bool IsByTaps => true;

    public override bool Leads => true;

    public override bool IsPossible => Flier.IsSteered;

    protected override void OnFirstFrame()
    {
        _hand = Get<HeroHand>()!;
        var drones = Search.First<FlightWay>()?.AllBelow<Drone>() ?? [];
        SlowLesson.AddTo(Object, isNow: () => drones.Exists(static one => one.IsPointedAt), isDone: () => _prey != null);
    }

    protected override void LateStep()
    {
        if (!Flier.IsSteered)
            return;
        if (PlayerInput.PointerDown)
        {
            // Who taps beside the next one still meets the one he has in his eye.
            _prey = Find() ?? _prey;
            if (_prey.OrNone() is { } tapped)
            {
                tapped.Mark();
                _pace ??= Body.Velocity.Z;
                SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
            }
        }
        if (PlayerInput.PointerHeld || _prey != null || !_hasBegun)
            Flier.FliesOnFor = Patience;
        _hasBegun = true;
        var way = _prey == null ? default : _prey.Transform.Position - Body.Position;
        if (way.Z < 1)
            _prey = null;
        _hand.IsLed = _prey != null;
        if (_prey == null)
        {
            // What the blow has given him he keeps.
            if (_pace is { } pace)
                Body.Velocity = new Vector3(
                    Body.Velocity.X,
                    Math.Min(Math.Max(Body.Velocity.Y, Rebound * HeroWay.Strength), _hand.MostRise),
                    pace + Math.Max(Body.Velocity.Z - Dash, 0)
                );
            _pace = null;
            return;
        }
        Learn();
        var seconds = way.Z / Math.Max(Body.Velocity.Z, 1);
        var wanted = new Vector3(
            Maths.Clamp(way.X / seconds, -Turn, Turn),
            Math.Min(Maths.Clamp(way.Y / seconds, -Turn, Climb), _hand.MostRise),
            Math.Max(Body.Velocity.Z, Dash)
        );
        Body.Velocity = Maths.Lerp(Body.Velocity, wanted, Grip * Time.Delta);
    }

    private Drone? Find()
    {
        if (Camera.Main is not { } eye)
            return null;
        foreach (var drone in Search.All<Drone>())
        {
            if (!drone.IsToTap)
                continue;
            var at = drone.Transform.Position;
            var seen = eye.WorldToScreen(at);
            var rim = eye.WorldToScreen(at + Drone.Radius * Vector3.UnitX);
            if (Vector2.Distance(new(seen.X, seen.Y), CameraMirrorController.ScenePointer) < Math.Max(Reach, Math.Abs(rim.X - seen.X)))
                return drone;
        }
        return null;
    }
}
