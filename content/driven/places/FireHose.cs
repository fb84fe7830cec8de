namespace GameContent;

/// <summary>Whoever drives and flies here does not steer: his finger aims the water, and each fire that it puts out in the air throws him on.</summary>
internal sealed class FireHose : Component
{
    /// <summary>Pixels from the finger.</summary>
    private const float Reach = 170;

    /// <summary>Metres ahead.</summary>
    private const float Nearest = 8, Farthest = 62;

    /// <summary>Where nothing burns below the finger.</summary>
    private const float Usual = 40;

    /// <summary>Pixels that a finger moves at least which aims at something.</summary>
    private const float Still = 60;

    // Of a fire engine it is on the roof, of all others on the bonnet.
    private static readonly Vector3 Roof = new(0, 3.25f, 2.6f), Bonnet = new(0, 1.4f, 1.6f);

    /// <summary>Degrees for the vehicle, which flies straight on.</summary>
    private const float Lean = 0.1f;

    // Radians a second each second, toward standing upright.
    private const float Righting = 24;
    private const float Calm = 7;

    public ParticleSystem water = null!;
    public List<LavaBomb> fires = [];

    private Vector2 _pressed;
    private bool _aims;

    public static FireHose Build(SceneBuilder s)
    {
        var hose = s.Object("Hose").Add<FireHose>();
        hose.water = WaterLooks.Hose(s.Object("Water", hose.Object));
        return hose;
    }

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Tell("hold_to_aim", fromStart: true);

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var finger = CameraMirrorController.ScenePointer;
        if (PlayerInput.PointerDown)
            _pressed = finger;
        water.Emission = GameManager.inGameplay && vehicle is { afterFirstHit: false } && PlayerInput.PointerHeld;
        if (!water.Emission || Camera.Main is not { } eye)
            return;
        if (vehicle!.Get<AirHand>() is { } hand)
            (hand.speed, hand.lean) = (0, Lean);
        _aims |= Vector2.Distance(finger, _pressed) > Still;
        var fire = _aims ? Find(eye, finger, vehicle.Rigid.Position.Z) : null;
        fire?.Quench(vehicle.Rigid);
        var nozzle = vehicle.Transform.ToWorld(vehicle.Get<LongVehicle>() is null ? Bonnet : Roof);
        var ray = eye.ScreenRay(finger);
        var aim = fire?.Fire ?? ray.Origin + ray.Direction * Usual;
        (water.Transform.Position, water.Transform.Rotation) = (nozzle, Maths.LookRotation(Maths.Normalise(aim - nozzle)));
        water.Carried = vehicle.Rigid.Velocity;
    }

    protected override void PhysicsStep()
    {
        // Whoever aims needs a steady stand.
        if (NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false, Rigid.Kinematic: false } vehicle)
            ProudLanding.Right(vehicle, Righting, Calm);
    }

    private LavaBomb? Find(Camera eye, Vector2 finger, float from)
    {
        var (best, least) = ((LavaBomb?)null, Reach);
        foreach (var fire in fires)
        {
            var at = fire.Fire;
            if (!fire.Enabled || at.Z - from is < Nearest or > Farthest)
                continue;
            var seen = eye.WorldToScreen(at);
            var away = Vector2.Distance(new(seen.X, seen.Y), finger);
            if (away < least)
                (best, least) = (fire, away);
        }
        return best;
    }
}
