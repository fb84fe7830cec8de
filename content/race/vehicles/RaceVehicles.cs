namespace GameContent;

/// <summary>Puts the vehicles of the race into its scene: body, wheels, dust and the way they move.</summary>
internal static class RaceVehicles
{
    private const float FirstPrice = 4000;

    /// <summary>Prizes grow from race to race, and prices do as well: there is always one to save for.</summary>
    private const float PriceRise = 1.2f;

    private const int Whole = 50;

    /// <summary>Metres a second: the ground changes after two and a half.</summary>
    public const float Speed = 14;

    /// <summary>One for each of the first kinds of ground.</summary>
    private const int Free = 4;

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
            coinsPrice = i < Free ? 0 : Maths.Round(FirstPrice * MathF.Pow(PriceRise, i - Free) / Whole) * Whole,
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
        var leap = s.Object("Leap", leaning).Add<StuntLeap>();
        leap.car = car;
        leap.flames = AddFlames(s, leap.Object);
        car.OnCorrectChunkEvent.Bind(leap, static l => l.Land(suits: true));
        car.OnWrongChunkEvent.Bind(leap, static l => l.Land(suits: false));
        car.OnDeactivatedEvent.Bind(leap, static l => l.Land(suits: false));
        var shaken = s.Object("Shaken", leap.Object);
        // The stronger one last: where both play, it is the one that is seen.
        car.correctChunkAnims = [Jolt(shaken, 0.24f, 0.035f)];
        car.wrongChunkAnims = [Jolt(shaken, 0.36f, 0.2f)];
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

    /// <summary>What lies in the shade right below; it fades when the vehicle leaves the ground.</summary>
    private static void AddShade(SceneBuilder s, SceneObject body)
    {
        var shade = s.Object("Shade", body, new Vector3(0, 0.04f, 0), new Vector3(90, 0, 0)).Add<SpriteRenderer>();
        shade.Sprite = ContentStore.Shared("race shade", static () => new Sprite(SoftPictures.Dot));
        shade.Color = Color.Black.WithAlpha(0.6f);
        shade.Transform.LocalScale = new Vector3(5.4f, 3.2f, 1) * (Sprite.PixelsPerUnit / shade.Sprite.Size.X);
        shade.Object.Add<CarShadow>();
    }

    // The vehicles look along x here, and their axles lie along z.
    private static Vector3 Turned(Vector3 at) => new(at.Z, at.Y, -at.X);

    private static Transform[] AddWheels(SceneBuilder s, SceneObject parent, RaceBody body)
    {
        // Without wheels, the place where dust and spray begin.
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

    private static AnimatedObject Jolt(SceneObject shaken, float period, float height)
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
