namespace GameContent;

/// <summary>
/// Whoever drives and flies here does not steer: his finger aims the water, and each fire that it puts out in the air throws him
/// on.
/// </summary>
internal sealed class FireHose : Component
{
    /// <summary>Pixels from the finger.</summary>
    private const float Reach = 170;

    /// <summary>Metres ahead.</summary>
    private const float Nearest = 8, Farthest = 75;

    /// <summary>The same for one that nobody can turn to in time any more.</summary>
    private const float Passing = 16;

    /// <summary>Where nothing burns below the finger.</summary>
    private const float Usual = 40;

    /// <summary>From the nozzle to where the water goes then, in metres.</summary>
    private static readonly Vector3 Fountain = new(-2.5f, 8, 2);

    /// <summary>The water that meets nothing rises so far at least.</summary>
    private const float Rising = 8;

    /// <summary>Pixels that a finger moves at least which aims at something.</summary>
    private const float Still = 60;

    /// <summary>Metres a second: before that the player is still told how to drive.</summary>
    private const float Rolling = 4;

    /// <summary>Of the ring around the fire to aim at, as a share of that.</summary>
    private const float RingSize = 1.5f;

    /// <summary>Parts of the ring, which turn blue one after the other until the fire is out.</summary>
    private const int Parts = 12;

    /// <summary>From its middle to a hand that points at it and covers none of it, as a share of its size.</summary>
    private static readonly Vector3 Beside = new(1.3f, -1.3f, 0);

    /// <summary>Seconds that a finger rests on a button to press it. One that stays longer sprays what burns behind that.</summary>
    private const float Tap = 0.25f;

    // Of a fire engine it is on the roof, of all others on the bonnet.
    private static readonly Vector3 Roof = new(0, 3.25f, 2.6f), Bonnet = new(0, 1.4f, 1.6f);

    /// <summary>Pixels: in the sky, above the fires and the engine.</summary>
    private const float HintHigh = 1330;

    /// <summary>Degrees for the vehicle, which flies straight on.</summary>
    private const float Lean = 0.1f;

    // Radians a second each second, toward standing upright.
    private const float Righting = 24;
    private const float Calm = 7;

    public WaterJet water = null!;
    public List<LavaBomb> fires = [];

    /// <summary>Around the fire that comes next.</summary>
    public SceneObject ring = null!;

    private SceneObject[] _parts = [];

    private Vector2 _pressed;
    private float _held;
    private bool _aims;
    private Button? _wayOut;

    public static FireHose Build(SceneBuilder s)
    {
        var hose = s.Object("Hose").Add<FireHose>();
        hose.water = WaterJet.Build(s, hose.Object);
        hose.ring = s.Put("Ring", Descent.Ring(1, 0.14f, Palette.White.WithAlpha(0)), Paints.Shining, hose.Object).WithoutShadow();
        hose.ring.SetActive(false);
        hose._parts =
        [
            .. Enumerable
                .Range(0, Parts)
                .Select(i => s.Put("Part", Part, Paints.Shining, hose.ring, default, new Vector3(0, i * 360f / Parts, 0)).WithoutShadow()),
        ];
        TapHint.Put("spray_the_fire", HintHigh);
        return hose;
    }

    private static Mesh Part => ContentStore.Shared("mesh part of a fire's ring", static () =>
    {
        const int steps = 3;
        var mesh = new MeshBuilder { Variation = 0 }.Paint(Color.Hex("1FA8FF").WithAlpha(0));
        for (var i = 0; i < steps; i++)
            mesh.Beam(On(i), On(i + 1), 0.3f, 0.16f);
        return mesh.Build("part of a fire's ring");

        static Vector3 On(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / (steps * Parts));
            return new Vector3(sin, 0, cos);
        }
    });

    /// <summary>The hand that points at a fire says it better.</summary>
    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Object.SetActive(false);

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var finger = CameraMirrorController.ScenePointer;
        if (PlayerInput.PointerDown)
        {
            _pressed = finger;
            _held = 0;
        }
        if (!(GameManager.inGameplay && vehicle is { afterFirstHit: false } && PlayerInput.PointerHeld) || Camera.Main is not { } eye)
        {
            if (vehicle != null && !GameManager.wasInGameplay && !GameManager.inGameplay && SceneTarget.Ins.OrNone() is { } idol)
                water.Show(NozzleOf(vehicle), TowardIdol(NozzleOf(vehicle), idol), Vector3.Zero);
            else
                water.Hide();
            Mark(null, isMet: false);
            // The press that ends now is still one of the hose, also if the vehicle has hit something in the meantime.
            if (!PlayerInput.PointerHeld && !PlayerInput.PointerUp)
                _wayOut.OrNone()?.Enabled = true;
            return;
        }
        if (vehicle.Get<AirSteering>() is { } hand)
        {
            hand.speed = 0;
            hand.lean = Lean;
        }
        _aims |= Vector2.Distance(finger, _pressed) > Still;
        var burning = Find(eye, finger, vehicle.Rigid.Position.Z);
        _held += Time.RealDelta;
        if (_held > Tap)
            HoldWayOut();
        var fire = _aims ? burning : null;
        Mark(vehicle.Rigid.Velocity.Length() > Rolling ? fire ?? Next(vehicle.Rigid.Position.Z) : null, fire != null);
        fire?.Quench(vehicle.Rigid);
        // Where it is seen, however the engine hangs in the air.
        var nozzle = NozzleOf(vehicle);
        var aim = fire?.Fire ?? Below(eye.ScreenRay(finger), nozzle, vehicle);
        water.Show(nozzle, aim, vehicle.Rigid.Velocity);
    }

    private static Vector3 NozzleOf(RearWheelDrive vehicle) =>
        (vehicle.inputRotationTrans.OrNone() ?? vehicle.Transform).ToWorld(vehicle.Get<LongVehicle>() is null ? Bonnet : Roof);

    private void HoldWayOut()
    {
        if (_wayOut == null)
            _wayOut = Search.Named(GameplayScreen.SkipName)?.Get<Button>();
        _wayOut.OrNone()?.Enabled = false;
    }

    private static Vector3 TowardIdol(Vector3 nozzle, SceneTarget idol)
    {
        var way = Bullseye.MiddleOf(idol) - nozzle;
        return nozzle + Maths.Normalise(way) * Math.Min(way.Length(), Farthest);
    }

    /// <summary>Where water goes that is aimed at no fire.</summary>
    private static Vector3 Below(Ray finger, Vector3 nozzle, RearWheelDrive vehicle)
    {
        // On the ramp it falls on the road.
        if (
            !vehicle.afterJump
            && Casts.Ray(finger.Origin, finger.Direction, out var road, Farthest, RearWheelDrive.WaterAndDefaultLayerMask, triggers: false)
            && road.Point.Z - nozzle.Z > Nearest
        )
            return road.Point;
        // From before the engine it is seen how it leaps: then nobody aims.
        if (finger.Direction.Z < 0)
            return nozzle + Fountain;
        var aim = finger.Origin + finger.Direction * Usual;
        // A finger that rests on the engine does not aim at it, but at what burns at the end of the way.
        if (vehicle.afterJump && aim.Y < nozzle.Y + Rising && SceneTarget.Ins.OrNone() is { } target)
            return TowardIdol(nozzle, target);
        aim.Y = Math.Max(aim.Y, nozzle.Y + (vehicle.afterJump ? Rising : Usual * vehicle.Transform.Forward.Y));
        return aim;
    }

    protected override void PhysicsStep()
    {
        // Whoever aims needs a steady stand.
        if (NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false, Rigid.Kinematic: false } vehicle)
            ProudLanding.Right(vehicle, Righting, Calm);
    }

    private void Mark(LavaBomb? fire, bool isMet)
    {
        ring.SetActive(fire != null);
        if (fire == null || Camera.Main is not { } eye)
            return;
        for (var i = 0; i < Parts; i++)
            _parts[i].SetActive(i < fire.Quenched * Parts);
        (ring.Transform.Position, ring.Transform.Rotation) = (fire.Fire, eye.Transform.Rotation * Maths.FromEuler(-90, 0, 0));
        ring.Transform.LocalScale = new Vector3(fire.size * RingSize);
        if (!isMet)
            TapHint.PointAt(fire.Fire + Beside * fire.size);
    }

    /// <summary>The nearest one that there is time to aim at.</summary>
    private LavaBomb? Next(float from)
    {
        LavaBomb? next = null;
        foreach (var fire in fires)
            if (fire.Enabled && fire.Fire.Z - from is > Passing and < Farthest && !(next?.Fire.Z < fire.Fire.Z))
                next = fire;
        return next;
    }

    private LavaBomb? Find(Camera eye, Vector2 finger, float from)
    {
        var best = (LavaBomb?)null;
        var least = Reach;
        foreach (var fire in fires)
        {
            var at = fire.Fire;
            if (!fire.Enabled || at.Z - from is < Nearest or > Farthest)
                continue;
            var seen = eye.WorldToScreen(at);
            var away = Vector2.Distance(new(seen.X, seen.Y), finger);
            if (away < least)
            {
                best = fire;
                least = away;
            }
        }
        return best;
    }
}
