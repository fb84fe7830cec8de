namespace GameContent;

/// <summary>Adds the vehicles of the race to its scene: body, wheels, dust and animations.</summary>
internal static class RaceVehicles
{
    private const float FirstPrice = 4000;

    /// <summary>
    /// The price of each vehicle is the previous price multiplied by this. Prizes grow from race to race, too, so there is
    /// always a vehicle to save for.
    /// </summary>
    private const float PriceGrowth = 1.2f;

    /// <summary>Prices are multiples of this.</summary>
    private const int PriceStep = 50;

    /// <summary>
    /// Usual speed of the vehicles, in metres per second. At this speed, the ground changes about every two and a half seconds.
    /// </summary>
    public const float Speed = 14;

    /// <summary>The first vehicles in the list are free. Each of them suits a different kind of ground.</summary>
    private const int FreeVehicles = 4;

    public static void Build(SceneBuilder s, CarTypeController race)
    {
        race.vehicleSpeed = Speed;
        foreach (var body in RaceBodies.All)
            Add(s, race.Object, body);
        race.carParams = [.. RaceBodies.All.Select(static (body, i) => new CarTypeParams
        {
            editorName = body.Name,
            carType = body.Type,
            sprite = body.Picture,
            coinsPrice = i < FreeVehicles ? 0 : Maths.Round(FirstPrice * MathF.Pow(PriceGrowth, i - FreeVehicles) / PriceStep) * PriceStep,
        })];
    }

    private static void Add(SceneBuilder s, SceneObject parent, RaceBody body)
    {
        var vehicle = s.Object(body.Name, parent);
        var car = vehicle.Add<CarType>();
        car.carType = body.Type;
        car.engineClip = body.Engine;
        var leaning = s.Object("Body", vehicle);
        car.rotateTrans = leaning.Transform;
        var jump = s.Object("Leap", leaning).Add<StuntJumps>();
        jump.car = car;
        jump.flames = AddFlames(s, jump.Object);
        car.OnCorrectChunkEvent.Bind(jump, static l => l.EnterGround(suits: true));
        car.OnWrongChunkEvent.Bind(jump, static l => l.EnterGround(suits: false));
        car.OnDeactivatedEvent.Bind(jump, static l => l.EnterGround(suits: false));
        var shaken = s.Object("Shaken", jump.Object);
        // The stronger animation, for unsuitable ground, is added to the object after the weaker one. If both play, it is the visible one.
        car.correctChunkAnims = [Shake(shaken, 0.24f, 0.035f)];
        car.wrongChunkAnims = [Shake(shaken, 0.36f, 0.2f)];
        car.switchAnims = [Pop(shaken)];
        s.Object("Look", shaken, euler: new Vector3(0, 90, 0)).Add<MeshRenderer>().Show(body.Mesh, Paints.Gloss, Paints.Glass);
        car.wheelTrans = AddWheels(s, shaken, body);
        car.moveAnims = Array.ConvertAll(body.Spinners, spinner => AddSpinner(s, shaken, spinner));
        car.switchParticles = [AddPuff(s, leaning)];
        AddShade(s, leaning);
    }

    private static ParticleSystem[] AddFlames(SceneBuilder s, SceneObject vehicle)
    {
        var flame = PipeLooks.AddFlame(s.Object("Flame", vehicle, new Vector3(-1.9f, 0.75f, 0), new Vector3(0, -90, 0)));
        flame.Look = flame.Look with { Size = new(0.55f, 1.1f), Life = new(0.14f, 0.36f) };
        return [flame, PipeLooks.AddBlaze(flame)];
    }

    /// <summary>A soft shadow right below the vehicle. It fades when the vehicle leaves the ground.</summary>
    private static void AddShade(SceneBuilder s, SceneObject body)
    {
        var shade = s.Object("Shade", body, new Vector3(0, 0.04f, 0), new Vector3(90, 0, 0)).Add<SpriteRenderer>();
        shade.Sprite = ContentStore.Shared("race shade", static () => new Sprite(SoftPictures.Dot));
        shade.Color = Color.Black.WithAlpha(0.6f);
        shade.Transform.LocalScale = new Vector3(5.4f, 3.2f, 1) * (Sprite.PixelsPerUnit / shade.Sprite.Size.X);
        shade.Object.Add<CarShadow>();
    }

    /// <summary>
    /// Converts a position on a body, whose nose points toward +z, to the coordinates of the race vehicle, whose nose points toward +x.
    /// </summary>
    private static Vector3 Turned(Vector3 at) => new(at.Z, at.Y, -at.X);

    private static Transform[] AddWheels(SceneBuilder s, SceneObject parent, RaceBody body)
    {
        // Vehicles without wheels still need a place from which dust and spray rise.
        if (body.Wheel is not { } shape)
            return [s.Object("Wake", parent, new Vector3(-1.9f, 0.2f, 0)).Transform];
        var wheels = new List<Transform>();
        foreach (var axle in body.Axles.Order())
            foreach (var side in (ReadOnlySpan<int>)[1, -1])
            {
                var wheel = s.Object("Wheel", parent, Turned(new Vector3(side * body.Track, shape.WheelRadius, axle)));
                s.Object("Rim", wheel, euler: new Vector3(0, side * 90, 0)).Add<MeshRenderer>().Show(shape.Art.Wheel, Paints.Gloss);
                wheels.Add(wheel.Transform);
            }
        return [.. wheels];
    }

    private static AnimatedObject AddSpinner(SceneBuilder s, SceneObject parent, Spinner spinner)
    {
        var holder = s.Object("Spinner", parent, euler: new Vector3(0, 90, 0));
        var axis = s.Object("Axis", holder, spinner.At, spinner.Euler);
        var blades = s.Object("Blades", axis);
        blades.Add<MeshRenderer>().Show(spinner.Mesh, Paints.Gloss);
        var anim = blades.Add<AnimatedObject>();
        anim.loop = true;
        anim.animDuration = 0.4f;
        anim.useRotation = true;
        anim.useRotateY = true;
        anim.useRotateZ = false;
        anim.rotationCurveAdd = Curve.Line(0, 0, 0.4f, 360);
        return anim;
    }

    private static AnimatedObject Shake(SceneObject shaken, float period, float height)
    {
        var anim = shaken.Add<AnimatedObject>();
        anim.loop = true;
        anim.animDuration = period;
        anim.usePosition = true;
        anim.yPositionCurveAdd = Curve.Flat(
            (0, 0),
            (period * 0.2f, height),
            (period * 0.4f, height * 0.1f),
            (period * 0.6f, height * 0.65f),
            (period, 0)
        );
        return anim;
    }

    private static AnimatedObject Pop(SceneObject shaken)
    {
        var anim = shaken.Add<AnimatedObject>();
        anim.animDuration = 0.34f;
        anim.useScale = true;
        anim.scaleCurve = Curve.Flat((0, 1), (0.03f, 0.55f), (0.2f, 1.18f), (0.34f, 1));
        return anim;
    }

    private static ParticleSystem AddPuff(SceneBuilder s, SceneObject vehicle)
    {
        var puff = s.Object("Puff", vehicle, new Vector3(0, 1, 0)).Add<ParticleSystem>();
        puff.Look = new ParticleLook
        {
            Life = (0.16f, 0.34f),
            Speed = (4, 8),
            Size = (0.35f, 0.8f),
            Drag = 3,
            Shape = ParticleShape.Sphere,
            Radius = 1.3f,
            ColorOverLife = new ColorGradient((0, Color.White), (1, Color.White.WithAlpha(0))),
        };
        puff.SharedMaterial = VehicleMaterials.Smoke;
        puff.Loop = false;
        puff.PlayOnActivation = false;
        puff.Rate = 0;
        puff.Capacity = 24;
        puff.Duration = 0.5f;
        puff.Bursts = [new ParticleBurst(0, 14)];
        return puff;
    }
}
