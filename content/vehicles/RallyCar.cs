/*
 * Assembles a hatchback in a scene from meshes that are computed in code. Build is the entry: it
 * creates a VehicleKit, adds wheels, hull, damage settings, lamps, pipes and removable parts, and
 * tunes the physics. The mesh methods pass their builders to ContentStore.Shared under a name and,
 * apart from the wheel, model in the vehicle's own space, with +Z to the front and +X to the
 * right. The order of Dents links the hull's blend shapes, the damage arrays and the parts. Many
 * sizes that must agree between meshes are plain numbers, so a change of shape can touch several
 * methods.
 */
namespace GameContent;

/// <summary>The first vehicle: a light hatchback for the hills, good-natured on the ramp and in the air.</summary>
internal static class RallyCar
{
    public const string Name = "Rally";

    private const string Red = "E8141F";
    private const string DarkRed = "B80F1A";
    private const string Black = "20232B";
    private const string Glass = "22335C";
    private const string White = "F6F3EC";

    private const float HalfWidth = 0.86f;
    /// <summary>
    /// Height of the underside. The colliders in SetUpDamage reach down to the same height through
    /// their own numbers, for example 0.59 - 0.8 / 2 = 0.19.
    /// </summary>
    private const float Floor = 0.19f;
    /// <summary>
    /// Height of the body's upper edge, where the cabin begins. The outline, the hull's stripe and
    /// the cabin follow it, but the bonnet and the spoiler's struts have fixed heights and must be
    /// moved by hand.
    /// </summary>
    private const float Waist = 1.06f;

    // Directions of damage; the front comes first and the rear third.
    private static readonly (string Name, Vector3 Hit, float Force)[] Dents =
    [
        ("front", new(0, 0, -1), 1.15f),
        ("roof", new(0, -1, 0), 1),
        ("rear", new(0, 0, 1), 1.15f),
        ("left", new(1, 0, 0), 1),
        ("right", new(-1, 0, 0), 1),
    ];

    public static void Build(SceneBuilder s)
    {
        var kit = new VehicleKit(s, Name);
        var wheels = new WheelSetUp();
        // The kit and the mesh get the same WheelSetUp, so the drawn tyre has the radius and width
        // that the kit was given.
        kit.AddWheels(wheels, WheelMesh(wheels));
        var hull = kit.Make("Hull", kit.Root).Add<SkinnedMeshRenderer>().Show(HullMesh(), VehicleMaterials.Paint);
        SetUpDamage(kit, hull);
        AddLamps(kit);
        // The flames and smoke start at the ends of the two rods that HullMesh models at x = ±0.5
        // and y = 0.34.
        kit.AddPipe(new(-0.5f, 0.34f, -2));
        kit.AddPipe(new(0.5f, 0.34f, -2));

        // The number after the hull matches an index in Dents: 3 is left, 4 right, 0 front and 2
        // rear. Whoever reorders Dents must change these numbers too.
        var doorLeft = kit.AddPart("DoorLeft", CarPartEnum.DOOR_FRONT, DoorMesh(-1), 22, 1, hull, 3, 0.6f);
        var doorRight = kit.AddPart("DoorRight", CarPartEnum.DOOR_FRONT, DoorMesh(1), 22, 1, hull, 4, 0.6f);
        var bonnet = kit.AddPart("Bonnet", CarPartEnum.MASK, BonnetMesh(), 14, 2, hull, 0, 0.8f);
        var spoiler = kit.AddPart("Spoiler", CarPartEnum.TRUNK, SpoilerMesh(), 6, 0, hull, 2, 0.3f);
        kit.AddPart("BumperFront", CarPartEnum.CUSTOM, BumperMesh(1), 9, 1, hull, 0, 0.35f);
        kit.AddPart("BumperRear", CarPartEnum.CUSTOM, BumperMesh(-1), 9, 1, hull, 2, 0.35f);
        kit.Vehicle.destroyCarParts = [doorLeft, doorRight, bonnet, spoiler];

        kit.Body.AngularDrag = 0.6f;
        kit.Suspension.naturalFrequency = 9;
        kit.Suspension.dampingRatio = 0.7f;
        kit.Make("CenterOfMass", kit.Root, new Vector3(0, 0.5f, 0.05f)).Add<CenterOfMass>();
    }

    private static void SetUpDamage(VehicleKit kit, SkinnedMeshRenderer hull)
    {
        var damage = kit.Damage;
        // The three boxes overlap by 0.1 along Z, so there is no gap between them: the front one
        // begins at 0.55 and the cabin ends at 0.65.
        var front = kit.AddHull("Front", new(0, 0.59f, 1.25f), new(1.66f, 0.8f, 1.4f));
        var cabin = kit.AddHull("Cabin", new(0, 0.9f, -0.3f), new(1.66f, 1.42f, 1.9f));
        var rear = kit.AddHull("Rear", new(0, 0.64f, -1.55f), new(1.66f, 0.9f, 0.8f));
        // One renderer carries all five shapes, so it is repeated once for each. These arrays are
        // read in step: entry i belongs to Dents[i].
        damage.blendedMesh = [hull, hull, hull, hull, hull];
        damage.blendedMeshID = [0, 1, 2, 3, 4];
        damage.blendDirection = Array.ConvertAll(Dents, static dent => dent.Hit);
        damage.blendForceMultiplier = Array.ConvertAll(Dents, static dent => dent.Force);
        damage.collidersTrans = [front, cabin, rear];
        // Same order as collidersTrans. Front and rear shrink mostly along Z, the cabin in height:
        // 1.4 * 0.72 leaves about 1 metre of the front box.
        damage.colliderMinScale = [new(0.95f, 1, 0.72f), new(1, 0.86f, 1), new(0.95f, 1, 0.72f)];
        // Three full dents make weight 100, the shape that was modelled.
        damage.blendValueMultiplier = 1 / 3f;
        damage.frontWheelDetachFactor = 0.75f;
        damage.rearWheelDetachFactor = 0.75f;
        damage.addForceToDetachedWheels = true;
    }

    private static void AddLamps(VehicleKit kit)
    {
        var left = kit.Show("HeadlightLeft", HeadlightMesh(-1), VehicleMaterials.Headlight);
        var right = kit.Show("HeadlightRight", HeadlightMesh(1), VehicleMaterials.Headlight);
        kit.Damage.headlights = [left, right];
        kit.Vehicle.stopMatRend = kit.Show("BrakeLamps", BrakeLampMesh(), VehicleMaterials.BrakeLamp).Get<MeshRenderer>();
    }

    /// <summary>The side view, front to the right: wheel arches are cut out of it.</summary>
    private static Vector2[] Side()
    {
        // X is the position along the vehicle and Y the height. The points run from the tail over
        // the top to the nose, then back along the underside. The front arch must therefore come
        // before the rear one, or the outline would cross itself.
        var outline = new List<Vector2>
        {
            new(-1.92f, 0.42f), new(-1.98f, 0.72f), new(-1.9f, 1.02f), new(-1.3f, Waist + 0.04f),
            new(0.8f, Waist), new(1.7f, 0.92f), new(1.96f, 0.72f), new(1.94f, 0.4f), new(1.82f, 0.28f),
        };
        AddArch(outline, 1.25f);
        AddArch(outline, -1.25f);
        outline.Add(new(-1.8f, 0.3f));
        return [.. outline];
    }

    /// <summary>
    /// Adds seven points of a half circle, from the arch's front end to its rear end. Both end
    /// points are lowered to 0.23, so the sides of the opening run down to the sill. The top is at
    /// 0.42 + 0.5 = 0.92.
    /// </summary>
    private static void AddArch(List<Vector2> outline, float z)
    {
        const float radius = 0.5f;
        for (var i = 0; i <= 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            outline.Add(new Vector2(z + cos * radius, i is 0 or 6 ? Floor + 0.04f : 0.42f + sin * radius));
        }
    }

    private static Mesh HullMesh() => ContentStore.Shared("rally hull", static () =>
    {
        var b = new MeshBuilder(11).Paint(Red);
        // The outline is drawn in the XY plane. The turn by -90 degrees lays its X axis along +Z,
        // and the plate's thickness becomes the body's width.
        b.Push().Turn(0, -90, 0).Plate(Side(), HalfWidth * 2, 0.09f).Pop();
        // What is seen inside the arches and below.
        b.Paint(Black).Box(new(0, 0.55f, 0), new(1.5f, 0.62f, 3.5f));
        // Flares
        foreach (var z in (ReadOnlySpan<float>)[1.25f, -1.25f])
            foreach (var x in (ReadOnlySpan<float>)[-1, 1])
                AddFlare(b, x, z);
        AddCabin(b);
        // Lies one to two centimetres above the sloping sheet so that the two don't flicker. The
        // bonnet covers nearly all of it until it comes off.
        b.Paint(White).Quad(new(-0.2f, Waist + 0.012f, 0.84f), new(-0.2f, 0.932f, 1.69f), new(0.2f, 0.932f, 1.69f), new(0.2f, Waist + 0.012f, 0.84f));
        b.Paint(Black).Box(new(0, 0.64f, 1.95f), new(0.9f, 0.14f, 0.1f), 0.02f);
        foreach (var x in (ReadOnlySpan<float>)[-0.57f, 0.57f])
            b.Paint("8C8F98").Box(new(x, 0.74f, 1.88f), new(0.4f, 0.15f, 0.1f), 0.02f);
        foreach (var x in (ReadOnlySpan<float>)[-1, 1])
            b.Paint(Red).Beam(new(x * 0.8f, 1.12f, 0.62f), new(x * 1.02f, 1.18f, 0.58f), 0.05f).Box(new(x * 1.06f, 1.2f, 0.56f), new(0.16f, 0.14f, 0.1f), 0.03f);
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            b.Paint("5B5F6B").Rod(new(x, 0.34f, -1.8f), new(x, 0.34f, -2.02f), 0.06f, 8);
        // The shapes are added in the order of Dents, because blendedMeshID addresses them by
        // number.
        foreach (var dent in Dents)
            b.Shape(dent.Name, point => Dent(dent.Hit, point));
        return b.Build("rally hull");
    });

    /// <summary>
    /// Joins seven points on a half circle with six beams. Its radius of 0.53 is slightly larger
    /// than the arch's 0.5, so it frames the opening.
    /// </summary>
    private static void AddFlare(MeshBuilder b, float side, float z)
    {
        b.Paint(Black);
        var x = side * (HalfWidth + 0.02f);
        Vector3? last = null;
        for (var i = 0; i <= 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            var at = new Vector3(x, 0.42f + sin * 0.53f, z + cos * 0.53f);
            if (last is { } from)
                b.Beam(from, at, 0.12f, 0.07f);
            last = at;
        }
    }

    private static void AddCabin(MeshBuilder b)
    {
        // The cabin starts slightly below the waist, so no gap shows where it meets the body.
        const float low = Waist - 0.02f, high = 1.6f;
        // Both arrays list the corners in the same order: rear left, rear right, front right,
        // front left. The loft and the corner posts join corners with equal indices.
        Vector3[] foot = [new(-0.76f, low, -1.5f), new(0.76f, low, -1.5f), new(0.76f, low, 0.78f), new(-0.76f, low, 0.78f)];
        Vector3[] top = [new(-0.6f, high, -1.05f), new(0.6f, high, -1.05f), new(0.6f, high, 0.08f), new(-0.6f, high, 0.08f)];
        b.Paint(Glass);
        b.Variation = 0.02f;
        b.Loft([foot, top]);
        b.Variation = 0.07f;
        b.Paint(Red);
        b.Box(new(0, high + 0.02f, -0.485f), new(1.28f, 0.08f, 1.22f), 0.03f);
        for (var i = 0; i < 4; i++)
            b.Beam(foot[i], top[i], 0.1f, 0.1f);
        b.Beam(new(-0.7f, low + 0.03f, -0.35f), new(-0.6f, high, -0.42f), 0.08f, 0.12f);
        b.Beam(new(0.7f, low + 0.03f, -0.35f), new(0.6f, high, -0.42f), 0.08f, 0.12f);
        b.Paint(Black).Box(new(0, high + 0.1f, -0.3f), new(0.5f, 0.1f, 0.5f), 0.03f);
    }

    /// <summary>How a crash from that side crumples the sheet: deep at the point of the hit, in folds further on.</summary>
    private static Vector3 Dent(Vector3 hit, Vector3 point)
    {
        var middle = new Vector3(0, 0.8f, 0);
        var reach = new Vector3(0.86f, 0.8f, 1.95f);
        // 1 on the side that is hit, 0 in the middle and negative on the far side. For a hit at
        // the front, a point at z = 1.95 gives 1.
        var depth = -Vector3.Dot((point - middle) / reach, hit);
        if (depth < 0.2f)
            return Vector3.Zero;
        var share = (depth - 0.2f) / 0.8f;
        // Picks the body's half size along the hit, so that a dent is deeper where there is more
        // length to crush.
        var along = Vector3.Dot(reach, Vector3.Abs(hit));
        var folds = MathF.Sin(point.X * 7 + point.Y * 5) * MathF.Cos(point.Z * 6 + point.Y * 3);
        // The push grows with the square of the share, the folds only linearly, so folds dominate
        // further from the hit. At the nose the push is 1.95 * 0.36, about 0.7 metres; at half the
        // share it is a quarter of that.
        return hit * (share * share * along * 0.36f) + new Vector3(folds * 0.05f, MathF.Sin(point.Z * 9) * 0.05f, folds * 0.04f) * share;
    }

    private static Mesh DoorMesh(int side) => ContentStore.Shared("rally door " + side, () =>
    {
        // Slightly outside the hull's side, so that the door's outer face covers the paint behind
        // it.
        var x = side * (HalfWidth + 0.015f);
        var b = new MeshBuilder(12).Paint(DarkRed);
        b.Push().Move(x, 0, 0).Turn(0, -90, 0);
        b.Plate([new(-0.62f, 0.32f), new(-0.66f, 0.98f), new(0.6f, 0.98f), new(0.64f, 0.6f), new(0.56f, 0.32f)], 0.05f, 0.015f).Pop();
        // The disc is centred on its origin, so the same turn serves both sides. It begins where
        // the door's outer face ends, at 0.9 from the middle.
        b.Paint(White).Push().Move(x + side * 0.03f, 0.64f, -0.02f).Turn(0, 0, 90).Cylinder(new(0, -0.005f, 0), 0.21f, 0.01f, 12).Pop();
        b.Paint(Black).Box(new(x + side * 0.03f, 0.88f, -0.45f), new(0.03f, 0.04f, 0.16f));
        return b.Build("rally door");
    });

    /// <summary>
    /// The tilt of 8.8 degrees follows the outline, which falls by 0.14 over 0.9 metres there.
    /// </summary>
    private static Mesh BonnetMesh() => ContentStore.Shared("rally bonnet", static () => new MeshBuilder(13)
        .Paint(DarkRed).Push().Move(0, 0.99f, 1.26f).Turn(8.8f, 0, 0).Box(new(0, 0.02f, 0), new(1.3f, 0.045f, 0.8f), 0.015f)
        .Paint(White).Box(new(0, 0.046f, 0), new(0.42f, 0.01f, 0.78f)).Paint(Black).Box(new(0, 0.08f, -0.12f), new(0.5f, 0.08f, 0.26f), 0.03f).Pop().Build("rally bonnet"));

    private static Mesh SpoilerMesh() => ContentStore.Shared("rally spoiler", static () => new MeshBuilder(14)
        .Paint(Red).Box(new(0, 1.5f, -1.86f), new(1.62f, 0.05f, 0.32f), 0.02f)
        .Box(new(-0.82f, 1.48f, -1.86f), new(0.05f, 0.22f, 0.38f), 0.02f).Box(new(0.82f, 1.48f, -1.86f), new(0.05f, 0.22f, 0.38f), 0.02f)
        .Paint(Black).Beam(new(-0.5f, 1.04f, -1.7f), new(-0.5f, 1.49f, -1.84f), 0.06f, 0.12f).Beam(new(0.5f, 1.04f, -1.7f), new(0.5f, 1.49f, -1.84f), 0.06f, 0.12f)
        .Build("rally spoiler"));

    private static Mesh BumperMesh(int end) => ContentStore.Shared("rally bumper " + end, () => new MeshBuilder(15)
        .Paint(Black).Box(new(0, 0.42f, end * 2), new(1.74f, 0.22f, 0.18f), 0.05f)
        .Box(new(-0.8f, 0.42f, end * 1.9f), new(0.16f, 0.2f, 0.24f), 0.04f).Box(new(0.8f, 0.42f, end * 1.9f), new(0.16f, 0.2f, 0.24f), 0.04f)
        .Build("rally bumper"));

    /// <summary>
    /// One mesh for each side, because the damage controller takes the headlights as separate
    /// objects. The brake lamps share a mesh, as the vehicle holds a single renderer for them.
    /// </summary>
    private static Mesh HeadlightMesh(int side) => ContentStore.Shared("rally headlight " + side, () => new MeshBuilder(16)
        .Box(new(side * 0.57f, 0.745f, 1.925f), new(0.36f, 0.12f, 0.05f), 0.02f).Build("rally headlight"));

    private static Mesh BrakeLampMesh() => ContentStore.Shared("rally brake lamps", static () => new MeshBuilder(17)
        .Box(new(-0.6f, 0.84f, -1.96f), new(0.34f, 0.12f, 0.06f), 0.02f).Box(new(0.6f, 0.84f, -1.96f), new(0.34f, 0.12f, 0.06f), 0.02f).Build("rally brake lamps"));

    private static Mesh WheelMesh(WheelSetUp set) => ContentStore.Shared("rally wheel", () =>
    {
        var (r, half) = (set.Radius, set.Width / 2);
        // Turns the builder's Y axis to +X, so everything below is modelled around an upright
        // axle. Spokes and hub cap sit on the positive half, which makes +X the outer face.
        var b = new MeshBuilder(18).Paint("1B1D24").Turn(0, 0, -90);
        // Pairs of radius and position along the axle. The full radius is only reached in the
        // middle 60 percent of the width, which bevels the tyre's shoulders.
        b.Lathe([new(r * 0.62f, -half), new(r * 0.93f, -half), new(r, -half * 0.6f), new(r, half * 0.6f), new(r * 0.93f, half), new(r * 0.62f, half)], 16);
        b.Paint("2C2F38").Cylinder(new(0, -half * 0.9f, 0), r * 0.62f, half * 1.5f, 16);
        b.Paint("D9DCE3");
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            b.Beam(new(0, half * 0.75f, 0), new(cos * r * 0.6f, half * 0.75f, sin * r * 0.6f), 0.07f, 0.05f);
        }
        b.Paint("FFC928").Cylinder(new(0, half * 0.6f, 0), r * 0.16f, half * 0.4f, 8);
        return b.Build("rally wheel");
    });
}
