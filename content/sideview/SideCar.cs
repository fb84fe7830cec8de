namespace GameContent;

/// <summary>
/// Assembles a car for the side view: a hull, two wheels that are each drawn on both sides of the car, and parts that come off.
/// </summary>
internal sealed class SideCar
{
    private const float HullMass = 50;

    /// <summary>
    /// Mass of a thrown car, in kilograms. It is heavy, so that it flies slowly enough to be watched and breaks what it hits.
    /// </summary>
    private const float ThrownMass = 92;

    private const float WheelMass = 4;

    /// <summary>Scale of parked cars. They are larger than others, because they are seen from far away.</summary>
    private const float ParkedScale = 1.8f;

    // Rotation of a car's meshes, in degrees. The meshes face z, but cars of the side view drive along x.
    private static readonly Vector3 Sideways = new(0, 90, 0);

    private readonly SceneBuilder _scene;
    private readonly CarShape _shape;
    private readonly CarArt _art;
    private readonly SceneObject _holder;
    private readonly SceneObject _hull;

    private SideCar(SceneBuilder scene, CarShape shape, SceneObject holder)
    {
        _scene = scene;
        _shape = shape;
        _art = shape.Art;
        _holder = holder;
        _hull = Make("Hull", holder);
        var body = _hull.Add<Body2D>();
        body.Mass = HullMass;
        body.Interpolation = Interpolation.Interpolate;
        body.AngularDrag = 0.4f;
    }

    /// <summary>Builds the car of the jump levels, standing on its wheels at the given place.</summary>
    public static CarController BuildDriven(SceneBuilder s, CarShape shape, Vector2 at)
    {
        var car = new SideCar(s, shape, s.Object("Car", at: new Vector3(at, 0)));
        var control = car._hull.Add<CarController>();
        car.AddWheels(control);
        car.AddShape();
        car.AddLooseParts();
        car.AddWing();
        (control.boostObject, control.exhoustParticles) = car.AddPipe();
        car.AddSlipstream();
        car._hull.Get<Slipstream>()!.revs = true;
        car._holder.Add<ShownFromSide>();
        control.motorSpeedLerpSpeed = 2.2f;
        control.powerOnFrontWheels = true;
        return control;
    }

    /// <summary>Builds a car for the slingshot. The car's physics bodies are not simulated until the car is shot.</summary>
    public static CarSlingshotController BuildThrown(SceneBuilder s, CarShape shape, SceneObject holder)
    {
        var car = new SideCar(s, shape, holder);
        var control = car._hull.Add<CarSlingshotController>();
        car.AddWheels(control);
        car.AddShape();
        car.AddLooseParts();
        (control.boostObject, control.exhoustParticles) = car.AddPipe();
        car.AddSlipstream();
        car._hull.Get<Body2D>()!.Mass = ThrownMass;
        holder.Add<ShownUpright>().hull = car._hull.Transform;
        car.Brake(16);
        control.wheelColliders = [.. holder.AllBelow<CircleCollider2D>()];
        foreach (var body in holder.AllBelow<Body2D>())
            if (!body.Kinematic)
                body.Simulated = false;
        return control;
    }

    /// <summary>Builds a parked car for the slingshot to hit.</summary>
    public static void BuildParked(SceneBuilder s, CarShape shape, SceneObject parent, Vector2 at)
    {
        var car = new SideCar(s, shape, s.Object("ParkedCar", parent, new Vector3(at, 0), scale: new Vector3(ParkedScale)));
        car.AddShape();
        car.AddWheel("FrontWheel", shape.FrontAxle);
        car.AddWheel("BackWheel", shape.RearAxle);
        car.AddPiece(
            "Bonnet",
            car._art.Bonnet,
            new(shape.Screen + 0.1f, shape.Nose - 0.1f),
            new(shape.Length / 2 - 0.3f, shape.Belt + 0.05f)
        );
        car.AddPiece(
            "Door",
            car._art.Door(false),
            new(shape.RearAxle + 0.7f, shape.Sill + 0.1f),
            new(shape.FrontAxle - 0.7f, shape.Belt - 0.1f)
        );
        car.Brake(400);
        var around = car._hull.Add<BoxCollider2D>();
        around.Size = new Vector2(shape.Length + 0.5f, shape.Roof + 0.3f);
        around.Offset = new Vector2(0, shape.Roof / 2 + 0.1f);
        around.IsTrigger = true;
        car._hull.Add<SceneCar2D>().triggerVelocity = 3.5f;
        car._holder.Add<ShownUpright>().hull = car._hull.Transform;
        var wreck = car._hull.Add<Wreck>();
        wreck.arrow = s.Put("Arrow", RingArt.Arrow, Paints.Gloss, car._holder, default, default, 3.2f).WithoutShadow();
        wreck.blaze = AddBlaze(s, car._hull);
        wreck.blast = AddBlast(s, car._hull);
    }

    /// <summary>Adds the blast that throws the car up within a few frames.</summary>
    private static Collider2DTriggerEvent AddBlast(SceneBuilder s, SceneObject hull)
    {
        var blast = s.Object("Blast", hull).Add<Collider2DTriggerEvent>();
        blast.rigidToAddVelocity = [hull.Get<Body2D>()];
        blast.velocityAddTime = 0.1f;
        blast.velocityLocalAddSpeed = new Vector2(1, 3);
        blast.velocityLimit = new Vector2(40, 9);
        return blast;
    }

    /// <summary>Adds flying pieces of wood, glass and metal, and a fire that keeps burning at the car's tail.</summary>
    private static SceneObject AddBlaze(SceneBuilder s, SceneObject hull)
    {
        var blaze = s.Object("Blaze", hull, new Vector3(0, 0.9f, 1.2f));
        var pieces = EffectLooks.WithBurst(
            14,
            DebrisLooks.Wreckage(
                s.Object("Pieces", blaze, euler: new Vector3(-90, 0, 0)),
                [Palette.WoodLight, Palette.Wood, Palette.Yellow, Palette.Cyan, Palette.White]
            )
        );
        pieces.Look = pieces.Look with { Size = (0.3f, 0.85f) };
        var flash = FireLooks.Flash(s.Object("Flash", blaze));
        flash.PlayOnActivation = pieces.PlayOnActivation = true;
        var fire = FireLooks.Burning(s.Object("Fire", blaze, new Vector3(-1.7f, 0, 0)), 0.3f);
        fire.Look = fire.Look with { Size = (0.12f, 0.24f) };
        EffectLooks.WithBurst(9, flash);
        blaze.SetActive(false);
        return blaze;
    }

    private SceneObject Make(string name, SceneObject parent, Vector3 at = default, string layer = "car2D")
    {
        var made = _scene.Object(name, parent, at);
        made.Layer = Layers.Index(layer);
        return made;
    }

    private void Show(SceneObject owner, Mesh mesh, params Material[] paints) => Show(owner, Vector2.Zero, mesh, paints);

    /// <param name="hull">Origin of the hull, relative to <paramref name="owner"/>.</param>
    private void Show(SceneObject owner, Vector2 hull, Mesh mesh, params Material[] paints) =>
        _scene.Object("Look", owner, new Vector3(hull, 0), Sideways).Add<MeshRenderer>().Show(mesh, paints);

    private void AddWheels(SideViewVehicle car)
    {
        car.frontwheel = AddWheel("FrontWheel", _shape.FrontAxle);
        car.backwheel = AddWheel("BackWheel", _shape.RearAxle);
    }

    private WheelJoint2D AddWheel(string name, float axle)
    {
        var at = new Vector2(axle, _shape.WheelRadius);
        var wheel = Make(name, _holder, new Vector3(at, 0));
        var body = wheel.Add<Body2D>();
        body.Mass = WheelMass;
        body.Interpolation = Interpolation.Interpolate;
        var tyre = Make("Tyre", wheel);
        tyre.Add<CircleCollider2D>().Radius = _shape.WheelRadius;
        wheel.Add<WheelCollisions>();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            _scene.Put("Look", _art.Wheel, Paints.Matte, wheel, new Vector3(0, 0, side * _shape.Wheel(false, true).X), Sideways * -side);
        var joint = _hull.Add<WheelJoint2D>();
        joint.ConnectedBody = body;
        joint.Anchor = at;
        joint.Frequency = 4.5f;
        joint.Damping = 0.6f;
        return joint;
    }

    /// <summary>Keeps the wheels from rolling while the player doesn't drive.</summary>
    private void Brake(float torque)
    {
        foreach (var wheel in _hull.All<WheelJoint2D>())
            wheel.Motor = new JointMotor2D(0, torque);
    }

    /// <summary>Adds the meshes and the collider of the hull.</summary>
    private void AddShape()
    {
        Show(_hull, _art.Body, Paints.Gloss, Paints.Glass);
        Show(_hull, _art.HeadLamps, Paints.HeadLamp);
        Show(_hull, _art.TailLamps, Paints.TailLamp);
        var front = _shape.Length / 2;
        var back = -_shape.Length / 2;
        var low = _shape.Sill + 0.05f;
        _hull.Add<PolygonCollider2D>().Points =
        [
            new(back, low + 0.15f),
            new(back + 0.2f, low),
            new(front - 0.2f, low),
            new(front, low + 0.15f),
            new(front - 0.1f, _shape.Nose),
            new(_shape.Screen, _shape.Belt),
            new(_shape.RoofFront, _shape.Roof),
            new(_shape.RoofRear, _shape.Roof),
            new(_shape.RearScreen, _shape.Belt),
            new(back, _shape.Tail),
        ];
    }

    private void AddLooseParts()
    {
        var front = _shape.Length / 2;
        var back = -_shape.Length / 2;
        var half = _shape.Sill;
        var bumper = AddPart("FrontBumper", _art.FrontBumper, new(front - 0.2f, half - 0.05f), new(front + 0.16f, half + 0.28f));
        var bonnet = AddPart("Bonnet", _art.Bonnet, new(_shape.Screen + 0.1f, _shape.Nose - 0.1f), new(front - 0.3f, _shape.Belt + 0.05f));
        var near = AddPart(
            "RightDoor",
            _art.Door(false),
            new(_shape.RearAxle + 0.7f, half + 0.1f),
            new(_shape.FrontAxle - 0.7f, _shape.Belt - 0.1f)
        );
        var far = AddPart(
            "LeftDoor",
            _art.Door(true),
            new(_shape.RearAxle + 0.7f, half + 0.1f),
            new(_shape.FrontAxle - 0.7f, _shape.Belt - 0.1f)
        );
        AddPart("RearBumper", _art.RearBumper, new(back - 0.14f, half), new(back + 0.2f, half + 0.28f));
        bumper.partToEnabled = [bonnet];
        near.partConnected = [far];
        far.partConnected = [near];
    }

    private Part2D_CPI AddPart(string name, Mesh mesh, Vector2 low, Vector2 high)
    {
        var piece = AddPiece(name, mesh, low, high);
        piece.IsTrigger = true;
        return piece.Object.Add<Part2D_CPI>();
    }

    /// <summary>Adds a part that stays in its place on the car until something releases it.</summary>
    private PolygonCollider2D AddPiece(string name, Mesh mesh, Vector2 low, Vector2 high)
    {
        // The part's origin is its middle, because the part spins around its origin. The game also compares origins to find the part that
        // is farthest ahead.
        var middle = (low + high) / 2;
        var piece = Make(name, _hull, new Vector3(middle, 0), "carPart2D");
        Show(piece, -middle, mesh, Paints.Gloss);
        var body = piece.Add<Body2D>();
        body.Mass = 3;
        body.Kinematic = true;
        var shape = piece.Add<PolygonCollider2D>();
        var half = high - middle;
        shape.Points = [-half, new(half.X, -half.Y), half, new(-half.X, half.Y)];
        return shape;
    }

    /// <summary>Adds a wing on two joints that a hard landing breaks.</summary>
    private void AddWing()
    {
        var middle = new Vector2(-_shape.Length / 2 + 0.2f, _shape.Tail + 0.38f);
        var wing = Make("Wing", _hull, new Vector3(middle, 0), "carPart2D");
        Show(wing, -middle, _art.Wing, Paints.Gloss);
        var body = wing.Add<Body2D>();
        body.Mass = 1;
        body.Interpolation = Interpolation.Interpolate;
        wing.Add<BoxCollider2D>().Size = new Vector2(0.5f, 0.12f);
        foreach (var side in (ReadOnlySpan<float>)[-0.15f, 0.15f])
        {
            var joint = wing.Add<FixedJoint2D>();
            joint.ConnectedBody = _hull.Get<Body2D>();
            joint.Anchor = new Vector2(side, -0.38f);
        }
        var part = wing.Add<Part2D>();
        part.brakeForce = 900;
        part.enabledOnStart = true;
    }

    private void AddSlipstream() =>
        Slipstream.Add(
            _scene,
            _hull,
            new(-_shape.Length / 2 - 0.1f, _shape.Sill, -_shape.Width / 3),
            new(-_shape.Length / 2 - 0.1f, _shape.Sill, _shape.Width / 3)
        );

    private (SceneObject Flame, ParticleSystem?[] Exhaust) AddPipe()
    {
        var at = new Vector3(-_shape.Length / 2 - 0.2f, _shape.Sill, 0);
        var flame = _scene.Object("BoostFlame", _hull, at, new Vector3(0, -90, 0));
        PipeLooks.AddFlame(flame).Emission = true;
        var exhaust = PipeLooks.AddExhaust(_scene.Object("Exhaust", _hull, at, new Vector3(0, -90, 0)));
        exhaust.StartColor = new Color(0.85f, 0.85f, 0.88f, 0.55f);
        exhaust.Rate = 16;
        return (flame, [exhaust]);
    }
}
