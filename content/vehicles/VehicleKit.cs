namespace GameContent;

/// <summary>Puts a vehicle together from the parts that every vehicle has. The origin lies on the ground below its middle.</summary>
internal sealed class VehicleKit
{
    private const float WheelMass = 20;

    private readonly SceneBuilder _scene;
    private readonly int _layer = RearWheelDrive.CarLayerValue;

    public VehicleKit(SceneBuilder scene, string name)
    {
        _scene = scene;
        Root = Make(name, null);
        Body = Root.Add<Body>();
        Body.Mass = 1000;
        Body.Interpolation = Interpolation.Interpolate;
        Vehicle = Root.Add<RearWheelDrive>();
        Suspension = Root.Add<EasySuspension>();
        Damage = Make("Damage", Root).Add<CarDamageController>();
        Damage.iceMaterial = VehicleMaterials.Ice;
        Damage.useCarCollisions = true;
        Damage.useBlendShapes = true;
        Vehicle.carDamageController = Damage;
    }

    public SceneObject Root { get; }

    public Body Body { get; }

    public RearWheelDrive Vehicle { get; }

    public EasySuspension Suspension { get; }

    public CarDamageController Damage { get; }

    public SceneObject Make(string name, SceneObject? parent, Vector3 at = default, Vector3 euler = default)
    {
        var made = _scene.Object(name, parent, at, euler);
        made.Layer = _layer;
        return made;
    }

    public SceneObject Show(string name, Mesh mesh, Material material, Vector3 at = default, SceneObject? parent = null)
    {
        var made = Make(name, parent ?? Root, at);
        made.Add<MeshRenderer>().Show(mesh, material);
        return made;
    }

    /// <summary>Four sprung wheels. The hull's floor must lie at <see cref="FloorHeight"/> to touch the ground when the springs are in.</summary>
    public void AddWheels(WheelSetUp set, Mesh wheel)
    {
        var (right, front, rear) = (set.Track / 2, set.FrontZ, set.RearZ);
        Suspension.forceSuspensionDistance = true;
        Suspension.forcedSuspensionDistance = set.Travel;
        WheelCollider[] wheels =
        [
            AddWheel("WheelFrontLeft", new(-right, 0, front)), AddWheel("WheelFrontRight", new(right, 0, front)),
            AddWheel("WheelRearLeft", new(-right, 0, rear)), AddWheel("WheelRearRight", new(right, 0, rear)),
        ];
        Damage.frontWheelColliders = wheels[..2];
        Damage.rearWheelColliders = wheels[2..];

        WheelCollider AddWheel(string name, Vector3 at)
        {
            at.Y = set.Radius + set.Travel / 2;
            var holder = Make(name, Root, at);
            var collider = holder.Add<WheelCollider>();
            collider.Radius = set.Radius;
            collider.Mass = WheelMass;
            collider.SuspensionDistance = set.Travel;
            AddSmoke(holder, set.Radius);
            var seen = Make("Wheel", holder, new Vector3(0, -set.Travel / 2, 0));
            var model = Make("Model", seen, euler: at.X > 0 ? default : new Vector3(0, 180, 0));
            model.Add<MeshRenderer>().Show(wheel, VehicleMaterials.Rubber);
            var shape = seen.Add<MeshCollider>();
            shape.Mesh = wheel;
            shape.Enabled = false;
            var body = seen.Add<Body>();
            body.Mass = WheelMass;
            body.Kinematic = true;
            body.MaxSpin = 60;
            return collider;
        }
    }

    /// <summary>Height of the ground under the resting vehicle when its springs are fully in.</summary>
    public static float FloorHeight(WheelSetUp set) => set.Travel / 2;

    private void AddSmoke(SceneObject wheel, float radius)
    {
        var smoke = Make("Smoke", wheel, new Vector3(0, -radius, -0.2f), new Vector3(-25, 180, 0)).Add<ParticleSystem>();
        smoke.SharedMaterial = VehicleMaterials.Smoke;
        smoke.Rate = 45;
        smoke.Emission = false;
        smoke.Capacity = 60;
        smoke.StartColor = new Color(0.95f, 0.93f, 0.9f, 0.4f);
        smoke.Look = new ParticleLook
        {
            Life = new(0.4f, 0.9f),
            Speed = new(1, 3),
            Size = new(0.3f, 0.6f),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 2.4f),
            Gravity = -0.08f,
            Drag = 1.5f,
        };
    }

    /// <summary>A solid piece of the hull that shrinks with the dent of its direction.</summary>
    public Transform AddHull(string name, Vector3 center, Vector3 size)
    {
        var piece = Make(name, Damage.Object, center);
        var box = piece.Add<BoxCollider>();
        box.Size = size;
        box.Material = VehicleMaterials.Sheet;
        return piece.Transform;
    }

    /// <summary>A part that can fall off.</summary>
    public CarPart AddPart(string name, CarPartEnum type, Mesh mesh, float mass, int leastHits, SkinnedMeshRenderer? dentedWith = null, int dent = -1, float fallsAt = 0.5f)
    {
        var holder = Show(name, mesh, VehicleMaterials.Paint);
        var body = holder.Add<Body>();
        body.Mass = mass;
        body.Kinematic = true;
        holder.Add<MeshCollider>().Mesh = mesh;
        var part = holder.Add<CarPart>();
        part.partType = type;
        part.minCollisionCounter = leastHits;
        part.dependentBlendMesh = dentedWith;
        part.dependentBlendMeshID = dent;
        part.fallOffTrigger = fallsAt;
        part.carRigid = Body;
        return part;
    }

    /// <summary>The flame of the air boost and the smoke of the exhaust, at one pipe.</summary>
    public void AddPipe(Vector3 at)
    {
        var flame = Make("BoostFlame", Root, at, new Vector3(0, 180, 0)).Add<ParticleSystem>();
        flame.SharedMaterial = VehicleMaterials.Flame;
        flame.Rate = 90;
        flame.Emission = false;
        flame.IsLocal = true;
        flame.Capacity = 80;
        flame.StartColor = new Color(1, 0.55f, 0.15f);
        flame.Look = new ParticleLook
        {
            Life = new(0.12f, 0.3f),
            Speed = new(7, 13),
            Size = new(0.25f, 0.5f),
            SizeOverLife = Curve.Line(0, 1, 1, 0.1f),
            Angle = 7,
        };
        Vehicle.boostParticlesOnVehicle = [.. Vehicle.boostParticlesOnVehicle, flame];
        var exhaust = Make("Exhaust", Root, at, new Vector3(0, 180, 0)).Add<ParticleSystem>();
        exhaust.SharedMaterial = VehicleMaterials.Smoke;
        exhaust.Rate = 4;
        exhaust.Capacity = 40;
        exhaust.StartColor = new Color(0.75f, 0.75f, 0.78f, 0);
        exhaust.Look = new ParticleLook { Life = new(0.3f, 0.7f), Speed = new(1, 2), Size = new(0.12f, 0.25f), SizeOverLife = Curve.Line(0, 0.6f, 1, 2.5f), Gravity = -0.05f };
        Vehicle.exhoustParticles = [.. Vehicle.exhoustParticles, exhaust];
    }

    /// <summary>Sparks where the hull hits something.</summary>
    public void AddSparks()
    {
        var holder = Make("HitSparks", null);
        holder.Transform.SetParent(Root.Transform);
        var sparks = holder.Add<ParticleSystem>();
        sparks.SharedMaterial = VehicleMaterials.Spark;
        sparks.PlayOnActivation = false;
        sparks.Loop = false;
        sparks.Rate = 0;
        sparks.Duration = 0.3f;
        sparks.Bursts = [new(0, 22)];
        sparks.StartColor = new Color(1, 0.8f, 0.35f);
        sparks.Look = new ParticleLook { Life = new(0.2f, 0.5f), Speed = new(4, 11), Size = new(0.05f, 0.12f), Gravity = 1, Angle = 55, Stretch = 0.03f };
    }
}
