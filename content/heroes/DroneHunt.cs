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

    private Drone? _prey;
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
            _prey.OrNone()?.Mark();
        }
        if (PlayerInput.PointerHeld || _prey != null)
            Flier.FliesOnFor = Patience;
        var way = _prey == null ? default : _prey.Transform.Position - Body.Position;
        if (way.Z < 1)
            _prey = null;
        _hand.IsLed = _prey != null;
        if (_prey == null)
            return;
        Learn();
        var seconds = way.Z / Math.Max(Body.Velocity.Z, 1);
        var wanted = new Vector3(Maths.Clamp(way.X / seconds, -Turn, Turn), Math.Min(Maths.Clamp(way.Y / seconds, -Turn, Climb), _hand.MostRise), Body.Velocity.Z);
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
            var (seen, rim) = (eye.WorldToScreen(at), eye.WorldToScreen(at + Drone.Radius * Vector3.UnitX));
            if (Vector2.Distance(new(seen.X, seen.Y), CameraMirrorController.ScenePointer) < Math.Max(Reach, Math.Abs(rim.X - seen.X)))
                return drone;
        }
        return null;
    }
}
