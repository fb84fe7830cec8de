namespace GameContent;

/// <summary>
/// The fire engine's hose. Players don't steer the vehicle, but aim the water with a finger. Each fire that they put out during the flight
/// speeds the vehicle up.
/// </summary>
internal sealed class FireHose : Component
{
    /// <summary>The water aims at fires this close to the finger, in pixels.</summary>
    private const float AimRadius = 170;

    /// <summary>Smallest distance ahead at which the player can aim at a fire, in metres.</summary>
    private const float Nearest = 8;

    /// <summary>Largest distance ahead at which the player can aim at a fire, in metres.</summary>
    private const float Farthest = 75;

    /// <summary>Fires closer than this, in metres, are not pointed out as the next one: players couldn't aim at them in time.</summary>
    private const float NearestMarked = 16;

    /// <summary>How far ahead the water goes if no fire is under the finger, in metres.</summary>
    private const float WaterReach = 40;

    /// <summary>Where the water goes from the nozzle while the camera looks at the engine from the front, in metres.</summary>
    private static readonly Vector3 FountainAim = new(-2.5f, 8, 2);

    /// <summary>Water that is aimed at no fire rises at least this far above the nozzle, in metres.</summary>
    private const float WaterRise = 8;

    /// <summary>The finger has to move by this many pixels before its movement counts as aiming.</summary>
    private const float AimMove = 60;

    /// <summary>Fires are pointed out above this speed, in metres per second. Below it, the screen still explains how to drive.</summary>
    private const float MarkingSpeed = 4;

    /// <summary>Size of the ring around a fire, as a multiple of the fire's size.</summary>
    private const float RingSize = 1.5f;

    /// <summary>The ring has this many parts. They turn blue one after the other until the fire is out.</summary>
    private const int RingParts = 12;

    /// <summary>
    /// Where the pointing hand appears, relative to the middle of the fire and as a multiple of the fire's size. The hand must not cover
    /// the fire.
    /// </summary>
    private static readonly Vector3 HandOffset = new(1.3f, -1.3f, 0);

    /// <summary>How long a tap on a button lasts at most, in seconds. A finger held longer aims the water instead.</summary>
    private const float LongestTap = 0.25f;

    // The nozzle's place: on the roof of a fire engine, on the bonnet of other vehicles.
    private static readonly Vector3 RoofNozzle = new(0, 3.25f, 2.6f), BonnetNozzle = new(0, 1.4f, 1.6f);

    /// <summary>Height of the hint on the screen, in pixels: in the sky above the fires and the engine.</summary>
    private const float HintHeight = 1330;

    /// <summary>How far the vehicle leans to the side, in degrees. It hardly leans, because it always flies straight ahead.</summary>
    private const float Lean = 0.1f;

    public WaterJet water = null!;
    public List<LavaBomb> fires = [];

    /// <summary>The ring that shows players which fire is next.</summary>
    public SceneObject ring = null!;

    private SceneObject[] _parts = [];

    /// <summary>The point on the screen where the finger first touched it, in pixels.</summary>
    private Vector2 _pressed;

    /// <summary>How long the finger has been held, in seconds.</summary>
    private float _held;
    private bool _isAiming;
    private Button? _skip;

    public static FireHose Build(SceneBuilder s)
    {
        var hose = s.Object("Hose").Add<FireHose>();
        hose.water = WaterJet.Build(s, hose.Object);
        hose.ring = s.Put("Ring", Descent.Ring(1, 0.14f, Palette.White.WithAlpha(0)), Paints.Shining, hose.Object).WithoutShadow();
        hose.ring.SetActive(false);
        hose._parts =
        [
            .. Enumerable
                .Range(0, RingParts)
                .Select(i =>
                    s.Put("Part", Part, Paints.Shining, hose.ring, default, new Vector3(0, i * 360f / RingParts, 0)).WithoutShadow()
                ),
        ];
        TapHint.Put("spray_the_fire", HintHeight);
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
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / (steps * RingParts));
            return new Vector3(sin, 0, cos);
        }
    });

    /// <summary>Hides the usual steering hint: a hand that points at the fires replaces it.</summary>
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
        if (!(GameManager.inGameplay && vehicle is { afterFirstHit: false } && PlayerInput.PointerHeld) || Camera.Main is not { } camera)
        {
            if (vehicle != null && !GameManager.wasInGameplay && !GameManager.inGameplay && SceneTarget.Ins.OrNone() is { } idol)
                water.Show(NozzleOf(vehicle), TowardIdol(NozzleOf(vehicle), idol), Vector3.Zero);
            else
                water.Hide();
            MarkFire(null, isMet: false);
            // Enable the button that leaves the run only once the player has lifted his finger. He may still be aiming the hose when the
            // vehicle hits something.
            if (!PlayerInput.PointerHeld && !PlayerInput.PointerUp)
                _skip.OrNone()?.Enabled = true;
            return;
        }
        if (vehicle.Get<AirSteering>() is { } hand)
        {
            hand.speed = 0;
            hand.lean = Lean;
        }
        _isAiming |= Vector2.Distance(finger, _pressed) > AimMove;
        var burning = FireAt(camera, finger, vehicle.Rigid.Position.Z);
        _held += Time.RealDelta;
        if (_held > LongestTap)
            DisableSkip();
        var fire = _isAiming ? burning : null;
        MarkFire(vehicle.Rigid.Velocity.Length() > MarkingSpeed ? fire ?? NextFire(vehicle.Rigid.Position.Z) : null, fire != null);
        fire?.Quench(vehicle.Rigid);
        // Let the water start at the visible nozzle, even if the fire engine is tilted.
        var nozzle = NozzleOf(vehicle);
        var aim = fire?.Fire ?? AimWithoutFire(camera.ScreenRay(finger), nozzle, vehicle);
        water.Show(nozzle, aim, vehicle.Rigid.Velocity);
    }

    private static Vector3 NozzleOf(RearWheelDrive vehicle) =>
        (vehicle.inputRotationTrans.OrNone() ?? vehicle.Transform).ToWorld(vehicle.Get<LongVehicle>() is null ? BonnetNozzle : RoofNozzle);

    /// <summary>Disables the button that leaves the run, so that players don't press it while they aim the hose.</summary>
    private void DisableSkip()
    {
        if (_skip == null)
            _skip = Search.Named(GameplayScreen.SkipName)?.Get<Button>();
        _skip.OrNone()?.Enabled = false;
    }

    private static Vector3 TowardIdol(Vector3 nozzle, SceneTarget idol)
    {
        var toTarget = Bullseye.MiddleOf(idol) - nozzle;
        return nozzle + Maths.Normalise(toTarget) * Math.Min(toTarget.Length(), Farthest);
    }

    /// <summary>Where the water goes if it is aimed at no fire.</summary>
    private static Vector3 AimWithoutFire(Ray finger, Vector3 nozzle, RearWheelDrive vehicle)
    {
        // While the vehicle is on the ramp, water that is aimed at no fire falls on the road.
        if (
            !vehicle.afterJump
            && Casts.Ray(finger.Origin, finger.Direction, out var road, Farthest, RearWheelDrive.WaterAndDefaultLayerMask, triggers: false)
            && road.Point.Z - nozzle.Z > Nearest
        )
            return road.Point;
        // The camera films the jump from the front, so the finger can't aim at anything.
        if (finger.Direction.Z < 0)
            return nozzle + FountainAim;
        var aim = finger.Origin + finger.Direction * WaterReach;
        // Unless the finger points high above the vehicle, aim at the target at the end of the course.
        if (vehicle.afterJump && aim.Y < nozzle.Y + WaterRise && SceneTarget.Ins.OrNone() is { } target)
            return TowardIdol(nozzle, target);
        aim.Y = Math.Max(aim.Y, nozzle.Y + (vehicle.afterJump ? WaterRise : WaterReach * vehicle.Transform.Forward.Y));
        return aim;
    }

    /// <summary>
    /// Puts the ring around a fire. Also puts the pointing hand beside the fire, unless water has already reached the fire.
    /// </summary>
    private void MarkFire(LavaBomb? fire, bool isMet)
    {
        ring.SetActive(fire != null);
        if (fire == null || Camera.Main is not { } camera)
            return;
        for (var i = 0; i < RingParts; i++)
            _parts[i].SetActive(i < fire.Quenched * RingParts);
        ring.Transform.Position = fire.Fire;
        ring.Transform.Rotation = camera.Transform.Rotation * Maths.FromEuler(-90, 0, 0);
        ring.Transform.LocalScale = new Vector3(fire.size * RingSize);
        if (!isMet)
            TapHint.PointAt(fire.Fire + HandOffset * fire.size);
    }

    /// <summary>The nearest fire that players can still aim at in time.</summary>
    private LavaBomb? NextFire(float from)
    {
        LavaBomb? next = null;
        foreach (var fire in fires)
            if (fire.Enabled && fire.Fire.Z - from is > NearestMarked and < Farthest && !(next?.Fire.Z < fire.Fire.Z))
                next = fire;
        return next;
    }

    /// <summary>Returns the fire that is closest to the player's finger on the screen.</summary>
    private LavaBomb? FireAt(Camera camera, Vector2 finger, float from)
    {
        var best = (LavaBomb?)null;
        var min = AimRadius;
        foreach (var fire in fires)
        {
            var at = fire.Fire;
            if (!fire.Enabled || at.Z - from is < Nearest or > Farthest)
                continue;
            var seen = camera.WorldToScreen(at);
            var away = Vector2.Distance(new(seen.X, seen.Y), finger);
            if (away < min)
            {
                best = fire;
                min = away;
            }
        }
        return best;
    }
}
