namespace GameContent;

/// <summary>Builds a car from its meshes and its driving properties. The origin is on the ground below the resting car.</summary>
internal sealed class CarTemplate
{
    /// <summary>Speed at which the engine's sound reaches full revs, in metres per second.</summary>
    private const float FullRevsSpeed = 42.5f;

    /// <summary>Number of hits that an unbreakable part withstands. No part gets that many in a run.</summary>
    private const int Unbreakable = 10000;

    /// <summary>Time from the end of a crash to the end of the run, in seconds.</summary>
    private const float EndDelay = 0.2f;

    /// <summary>Share of its speed that a car keeps when it falls into water. It is small, so that the car doesn't dive.</summary>
    private const float SpeedKeptInWater = 0.12f;

    /// <summary>How fast a car in water loses speed and spin, as a multiple of the current value per second.</summary>
    private const float WaterDrag = 5;

    // The directions from which a car can be hit, each with the dent that such hits deepen. Other code expects the front first and
    // the rear third.
    private static readonly (string Dent, Vector3 Hit)[] Directions =
    [
        ("front", new(0, 0, -1)), ("roof", new(0, -1, 0)), ("back", new(0, 0, 1)), ("left", new(1, 0, 0)), ("right", new(-1, 0, 0)),
    ];

    /// <summary>Editions in which no drag keeps waiting cars from rolling down the ramp.</summary>
    private static readonly EditionSet WaitsWithoutDrag = MultiProjectTypeEnum.Wendral;

    private readonly SceneBuilder _scene;
    private readonly CarShape _shape;
    private readonly CarHandling _handling;
    private readonly CarArt _art;
    private readonly SceneObject _root;
    private readonly RearWheelDrive _vehicle;
    private readonly CarDamageController _damage;
    private readonly List<Transform> _wheelModels = [];
    private readonly List<Transform> _partModels = [];

    private CarTemplate(SceneBuilder scene, string name, CarShape shape, CarHandling handling)
    {
        _scene = scene;
        _shape = shape;
        _handling = handling;
        _art = shape.Art;
        _root = Make(name, null);
        var body = _root.Add<Body>();
        body.Interpolation = Interpolation.Interpolate;
        body.AngularDrag = handling.AngularDrag;
        _vehicle = _root.Add<RearWheelDrive>();
        _damage = Make("Damage", _root).Add<CarDamageController>();
        _vehicle.carDamageController = _damage;
        _vehicle.maxTorque = handling.StartTorque;
        _vehicle.performanceAccelerationMultiplier = handling.Pace;
        _vehicle.maxAngle = handling.SteerAngle;
        _root.Add<LostWheel>();
        _vehicle.endDelay = EndDelay;
        _vehicle.waterVelocityFactor = SpeedKeptInWater;
        _vehicle.waterDragFactor = WaterDrag;
        SetSounds();
    }

    private void AddAirSteering()
    {
        _vehicle.useInputRotationFromFirstGame = true;
        _vehicle.inputRotationMinMax = _handling.Lean;
        _vehicle.inputRotationSpeed = _handling.AirGrip;
        var hand = _root.Add<AirSteering>();
        hand.lean = _handling.Lean;
        hand.speed = _handling.Drift;
        hand.grip = _handling.AirGrip;
        _root.Add<DriftPose>();
        _root.Add<RampFire>();
        _root.Add<StartingPose>();
        _root.Add<BarrelRoll>().Enabled = false;
        _root.Add<FlyingPose>().Enabled = false;
    }

    /// <summary>
    /// Prepares a car whose driver flies out. It can't be steered in the air. Before the run and on the ramp it shows its side to the
    /// camera, with the driver.
    /// </summary>
    private void ShowSide()
    {
        _root.Add<DriftPose>().isWhole = true;
        var start = _root.Add<StartingPose>();
        start.isWhole = true;
        start.sideAngle = -StartingPose.AngleTowardTarget;
        start.rears = 10;
        _root.Add<RampFire>();
    }

    private void SetSounds()
    {
        _vehicle.useCustomPitchValues = true;
        (_vehicle.customPitchEngineSound, _vehicle.customMinPitch, _vehicle.customMaxPitch) = _handling.Engine;
        _vehicle.customSpeedFactorPitch = _handling.Engine.Full / FullRevsSpeed;
        _vehicle.boostStartSoundPitch = new Vector2(0.94f, 1.06f);
        _vehicle.destroyClips = [ClipType.carHit1, ClipType.carHit2, ClipType.carHit3];
        if (_handling.Honks)
            _vehicle.customJumpSound = ClipType.carHitHorn;
    }

    public static RearWheelDrive Build(SceneBuilder s, string name, CarShape shape, CarHandling handling, Rider rider = Rider.Passenger)
    {
        var car = new CarTemplate(s, name, shape, handling);
        car.AddSuspension();
        car.AddWheels();
        var hull = car.Make("Hull", car._root).Add<SkinnedMeshRenderer>().Show(car._art.Body, Paints.Coat, Paints.Screen);
        car.AddColliders();
        car.SetUpDents(hull);
        car.AddParts(hull);
        car._root.Add<IntactWinner>().looks = [.. car._wheelModels, .. car._partModels];
        car.AddLamps();
        foreach (var x in shape.Pipes)
            car.AddPipe(car.PipeEnd(x));
        if (handling.SpitsFire)
            car.AddFire();
        car.AddAfterburn();
        car.AddHitBursts();
        car.SeatDriver(rider);
        if (rider == Rider.Chosen)
            car.ShowSide();
        else if (handling.Lean > 0)
            car.AddAirSteering();
        if (rider is Rider.Passenger or Rider.Driver)
            car.EndWhenStill();
        if (WaitsWithoutDrag.HasCurrent)
            car.HoldUntilStart();
        return car._vehicle;
    }

    private SceneObject Make(string name, SceneObject? parent, Vector3 at = default, Vector3 euler = default)
    {
        var made = _scene.Object(name, parent, at, euler);
        made.Layer = RearWheelDrive.CarLayerValue;
        return made;
    }

    private SceneObject Show(string name, Mesh mesh, Material material, SceneObject? parent = null)
    {
        var made = Make(name, parent ?? _root);
        made.Add<MeshRenderer>().Show(mesh, material);
        return made;
    }

    private void AddSuspension()
    {
        var suspension = _root.Add<EasySuspension>();
        suspension.naturalFrequency = _handling.Frequency;
        suspension.dampingRatio = _handling.Damping;
        suspension.forceSuspensionDistance = true;
        suspension.forcedSuspensionDistance = _handling.Travel;
        Make("CenterOfMass", _root, new Vector3(0, _handling.CenterOfMass.X, _handling.CenterOfMass.Y)).Add<CenterOfMass>();
    }

    private void AddWheels()
    {
        _damage.frontWheelColliders = Array.ConvertAll(_shape.Sides, left => AddWheel("WheelFront", left, true));
        _damage.rearWheelColliders = Array.ConvertAll(_shape.Sides, left => AddWheel("WheelRear", left, false));
    }

    private WheelCollider AddWheel(string name, bool left, bool front)
    {
        var up = _handling.Travel / 2;
        var holder = Make(name + (left ? "Left" : "Right"), _root, _shape.Wheel(left, front) + new Vector3(0, up, 0));
        var collider = holder.Add<WheelCollider>();
        collider.Radius = _shape.WheelRadius;
        collider.Mass = _handling.WheelMass;
        collider.SuspensionDistance = _handling.Travel;
        // Add the smoke before the wheel, because the vehicle expects them in this order.
        AddSmoke(holder);
        var seen = Make("Wheel", holder, new Vector3(0, -up, 0));
        var look = Show("WheelModel", _art.Wheel, Paints.Matte, seen).Transform;
        look.LocalEuler = new Vector3(0, left ? 180 : 0, 0);
        _wheelModels.Add(look);
        var shape = seen.Add<MeshCollider>();
        shape.Mesh = _art.Wheel;
        shape.Enabled = false;
        var body = seen.Add<Body>();
        body.Mass = _handling.WheelMass;
        body.Kinematic = true;
        body.MaxSpin = 60;
        return collider;
    }

    private void AddSmoke(SceneObject wheel)
    {
        var smoke = Make("Smoke", wheel, new Vector3(0, -_shape.WheelRadius, -0.2f), new Vector3(-25, 180, 0)).Add<ParticleSystem>();
        smoke.SharedMaterial = VehicleMaterials.Smoke;
        smoke.Rate = 45;
        smoke.Emission = false;
        smoke.Capacity = 60;
        smoke.StartColor = new Color(0.95f, 0.93f, 0.9f, 0.3f);
        smoke.Look = new ParticleLook
        {
            Life = new(0.4f, 0.9f),
            Speed = new(1, 3),
            Size = new(0.3f, 0.5f),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 2.4f),
            ColorOverLife = EffectLooks.Fading,
            Gravity = -0.08f,
            Drag = 1.5f,
            Clear = 5,
            Behind = _shape.Width,
        };
    }

    /// <summary>
    /// Adds the colliders. One of them is a floor, low enough to touch the ground when the suspension is fully compressed. Wheels alone
    /// report no contact with the ground, and without a contact a run with a soft landing would never end.
    /// </summary>
    private void AddColliders()
    {
        var floor = _handling.Travel / 2;
        var front = _shape.Length / 2;
        var back = -_shape.Length / 2;
        var width = _shape.Width * 0.94f;
        var nose = _shape.Screen * 0.8f;
        var tail = _shape.RearScreen * 0.8f;
        _damage.collidersTrans =
        [
            AddPiece("Front", new(-width / 2, floor, nose), new(width / 2, _shape.Nose, front)),
            AddPiece("Cabin", new(-width / 2, floor, tail), new(width / 2, _shape.Roof, nose)),
            AddPiece("Rear", new(-width / 2, floor, back), new(width / 2, _shape.Tail, tail)),
        ];
        _damage.colliderMinScale = [new(0.95f, 1, 0.72f), new(1, 0.86f, 1), new(0.95f, 1, 0.72f)];
    }

    private Transform AddPiece(string name, Vector3 low, Vector3 high)
    {
        var piece = Make(name, _damage.Object, (low + high) / 2);
        var box = piece.AddSolid(high - low);
        box.Material = VehicleMaterials.Sheet;
        return piece.Transform;
    }

    private void SetUpDents(SkinnedMeshRenderer hull)
    {
        _damage.iceMaterial = VehicleMaterials.Ice;
        _damage.useCarCollisions = true;
        _damage.useBlendShapes = true;
        _damage.addForceToDetachedWheels = true;
        _damage.blendedMesh = Array.ConvertAll(Directions, _ => hull);
        _damage.blendedMeshID = Array.ConvertAll(Directions, direction => hull.Mesh!.ShapeIndex(direction.Dent));
        _damage.blendDirection = Array.ConvertAll(Directions, static direction => direction.Hit);
        _damage.blendForceMultiplier = Array.ConvertAll(Directions, _ => _handling.Fragility);
        // The car's mesh contains one dent for each direction. With this factor, a hard landing shows about half the depth of that dent.
        // Repeated hits can show about twice its depth.
        _damage.blendValueMultiplier = 0.7f;
        _damage.frontWheelDetachFactor = float.PositiveInfinity;
        _damage.rearWheelDetachFactor = 0.85f;
    }

    private void AddParts(SkinnedMeshRenderer hull)
    {
        var doors = new[]
        {
            AddPart("LeftDoor", CarPartEnum.DOOR_FRONT, _art.Door(true), 22, 1, hull, "left", 0.4f),
            // The right door never comes off. The camera shows the car from the right in every crash, and there should be no hole on that
            // side.
            AddPart("RightDoor", CarPartEnum.DOOR_FRONT, _art.Door(false), 22, Unbreakable, hull, "right", float.PositiveInfinity),
        };
        var bonnet = AddPart("Bonnet", CarPartEnum.MASK, _art.Bonnet, 14, 2, hull, "front", 0.7f);
        AddPart(
            "FrontBumper",
            CarPartEnum.CUSTOM,
            _art.FrontBumper,
            9,
            _shape.HasFigurehead ? Unbreakable : 1,
            hull,
            "front",
            _shape.HasFigurehead ? float.PositiveInfinity : 0.45f
        );
        AddPart("RearBumper", CarPartEnum.CUSTOM, _art.RearBumper, 9, 1, hull, "back", 0.45f);
        _vehicle.destroyCarParts = [doors[0], bonnet];
        _vehicle.blackOnDestroy = true;
        _vehicle.breakingDestroyCarParts = [doors[0]];
        if (_shape.Spoiler)
            AddPart("Wing", CarPartEnum.TRUNK, _art.Wing, 6, 0, hull, "back", 0.25f);
    }

    private CarPart AddPart(
        string name,
        CarPartEnum type,
        Mesh mesh,
        float mass,
        int minHits,
        SkinnedMeshRenderer hull,
        string dent,
        float fallOffDent
    )
    {
        var holder = Make(name, _root);
        _partModels.Add(Show("Look", mesh, Paints.Coat, holder).Transform);
        var body = holder.Add<Body>();
        body.Mass = mass;
        body.Kinematic = true;
        holder.Add<MeshCollider>().Mesh = mesh;
        var part = holder.Add<CarPart>();
        part.partType = type;
        part.minCollisionCounter = minHits;
        part.dependentBlendMesh = hull;
        part.dependentBlendMeshID = hull.Mesh!.ShapeIndex(dent);
        part.fallOffTrigger = fallOffDent;
        part.carRigid = _root.Get<Body>();
        return part;
    }

    private void SeatDriver(Rider rider)
    {
        DriverVoice.AddTo(_root);
        if (rider == Rider.Chosen)
            DriverSeat.AddChosenCharacter(_scene, _vehicle, _shape.Seat);
        else if (rider == Rider.Character)
            DriverSeat.AddCharacter(_scene, _vehicle, _shape.Seat, _shape.Rider);
        else if (rider == Rider.Driver)
            DriverSeat.AddFigure(_scene, _root, _shape.Seat, _shape.Rider);
        else if (_shape.Open)
            DriverSeat.AddPassenger(_scene, _root, _shape.Seat, _shape.Rider);
        else
            DriverSeat.AddHidden(_scene, _root, _shape.Seat, _shape.Rider);
    }

    private void HoldUntilStart()
    {
        var body = _root.Get<Body>()!;
        body.Constraints = Freeze.PositionX | Freeze.PositionZ;
        _vehicle.OnCarStartEvent.Bind(body, static b => b.Constraints = 0);
    }

    /// <summary>
    /// Ends the run when the car stands still. Usually a hit ends the run, but a car can also land softly on its wheels, or get stuck on
    /// the ramp's end.
    /// </summary>
    private void EndWhenStill()
    {
        var rule = _root.Add<VehicleEndGameConditions>();
        rule.minVelocityThreshold = 1;
        rule.minVelocityMaxDuration = 2;
        rule.Enabled = false;
        _vehicle.additionalEvents.CarJumpEvent.Bind(rule, static r => r.Enabled = true);
    }

    private void AddLamps()
    {
        // The lamps never come off in a crash. The camera often shows the car from the front, where missing lamps would be noticed.
        Show("HeadLamps", _art.HeadLamps, Paints.HeadLamp);
        _vehicle.stopMatRend = Show("TailLamps", _art.TailLamps, VehicleMaterials.BrakeLamp).Get<MeshRenderer>();
        _vehicle.brakeLightsObject = Show("BrakeLights", _art.TailLamps, VehicleMaterials.BrakeLight);
        _vehicle.brakeLightsObject.Transform.LocalScale = new Vector3(1, 1, 1.006f);
        _vehicle.brakeLightsObject.SetActive(false);
    }

    /// <summary>Adds a small flame to each exhaust pipe, which burns from take-off to landing.</summary>
    private void AddAfterburn()
    {
        _vehicle.flyParticles = Make("Afterburn", _root);
        foreach (var x in _shape.Pipes)
            PipeLooks.AddAfterburn(Make("Flame", _vehicle.flyParticles, PipeEnd(x), new Vector3(0, 180, 0)));
    }

    /// <summary>
    /// Adds three copies of the effect for hits, so that each has ended before it is used again. They move with the vehicle,
    /// because otherwise they would stay far behind it.
    /// </summary>
    private void AddHitBursts()
    {
        var shown = _root.Add<HitBursts>();
        shown.vehicle = _vehicle;
        var bursts = new ParticleSystem[3];
        for (var i = 0; i < bursts.Length; i++)
        {
            bursts[i] = EffectLooks.Impact(Make("HitBurst", _root), Palette.Yellow, 0.55f);
            shown.parts = [.. shown.parts, .. bursts[i].AllBelow<ParticleSystem>(inactive: true)];
        }
        foreach (var part in shown.parts)
            part.IsLocal = true;
        _root.Add<VehicleParticle>().hitParticle = bursts;
    }

    private Vector3 PipeEnd(float x) => new(x, _shape.Sill - 0.02f, -_shape.Length / 2 - 0.2f);

    /// <summary>Adds flames that sway and roar in the exhaust pipes while the car waits.</summary>
    private void AddFire()
    {
        var fire = Make("Fire", _root, PipeEnd(0));
        foreach (var x in _shape.Pipes)
            PipeLooks.AddFire(Make("Flame", fire, new Vector3(x, 0, 0), new Vector3(0, 180, 0)));
        _vehicle.burningPartciles = [fire.Add<ParticlesEnabler>()];
        var wag = fire.Add<AnimatedObject>();
        wag.animDuration = 0.7f;
        wag.useRotation = wag.useRotateX = true;
        wag.useRotateZ = false;
        wag.rotationCurveAdd = Curve.Flat((0, 0), (0.2f, 9), (0.45f, -6), (0.7f, 0));
        _vehicle.burningAnims = [wag];
        var roar = fire.Add<SfxPlayHandler>();
        roar.clips = [ClipType.burnout];
        roar.loop = true;
        roar.volume = 0.6f;
        wag.OnAnimationStartEvent.Bind(roar, static sound => sound.InvokePlaySfx());
        wag.OnAnimationRevertEndEvent.Bind(roar, static sound => sound.StopSfx());
    }

    /// <summary>Adds a tailpipe with the engine's smoke and the boost's flame.</summary>
    private void AddPipe(Vector3 at)
    {
        var flame = PipeLooks.AddFlame(Make("BoostFlame", _root, at, new Vector3(0, 180, 0)));
        _vehicle.boostParticlesOnVehicle = [.. _vehicle.boostParticlesOnVehicle, PipeLooks.AddBlaze(flame), flame];
        var exhaust = PipeLooks.AddExhaust(Make("Exhaust", _root, at, new Vector3(0, 180, 0)));
        _vehicle.exhoustParticles = [.. _vehicle.exhoustParticles, exhaust];
    }
}
