/*
 * Builds a jointed ragdoll out of boxes for physics tests and measures how it moves. Make creates
 * the limbs under an inactive root, links them through Limb from the hips outwards and sets the
 * root's active state last, so the physics meets a finished figure. A test may then spoil the pose
 * with Distort and release the limbs at a common speed with Throw, in that order. Energy, Fastest
 * and Gap read the present state of Limbs, the list that the constructor gathers from below the
 * root.
 */
namespace Platform.Tests.Physics;

/// <summary>A ragdoll of fifteen jointed limbs, standing upright with its arms stretched out.</summary>
public sealed class Figure
{
    public readonly SceneObject Root;
    /// <summary>
    /// Tests take index 0 for the hips and 3 for the head, so the order in which Make creates the
    /// trunk matters.
    /// </summary>
    public readonly List<Body> Limbs;

    private Figure(SceneObject root)
    {
        Root = root;
        // Inactive objects must be included, because Make calls this while the root is still
        // switched off.
        Limbs = root.AllBelow<Body>(inactive: true);
    }

    public static Figure Make(Vector3 at, bool active, bool kinematic)
    {
        var root = new SceneObject("Figure");
        root.SetActive(false);
        root.Transform.Position = at;
        var hips = Limb(root, "Hips", new(0, 1, 0), new(0.3f, 0.2f, 0.2f), 15);
        var waist = Limb(root, "Waist", new(0, 1.2f, 0), new(0.3f, 0.18f, 0.2f), 8, hips, new(0, 1.1f, 0), -20, 20, 10, 10);
        var chest = Limb(root, "Chest", new(0, 1.42f, 0), new(0.36f, 0.24f, 0.22f), 12, waist, new(0, 1.3f, 0), -20, 20, 10, 10);
        Limb(root, "Head", new(0, 1.7f, 0), new(0.2f, 0.24f, 0.2f), 5, chest, new(0, 1.56f, 0), -40, 25, 25, 25);
        // Four limbs exist so far. Either side adds five, and the foot at positive X makes
        // fifteen. The factor mirrors X, so the hands lie at -0.79 and 0.79.
        foreach (var side in new[] { -1, 1 })
        {
            var upper = Limb(
                root,
                "Upper arm",
                new(side * 0.34f, 1.46f, 0),
                new(0.25f, 0.1f, 0.1f),
                2.5f,
                chest,
                new(side * 0.2f, 1.46f, 0),
                -70,
                30,
                50,
                50,
                2
            );
            // The arm lies along X, so the elbow bends around the upright Y axis, in one direction
            // from 0° to 120°.
            var lower = Limb(
                root,
                "Lower arm",
                new(side * 0.6f, 1.46f, 0),
                new(0.25f, 0.08f, 0.08f),
                1.5f,
                upper,
                new(side * 0.47f, 1.46f, 0),
                0,
                120,
                3,
                3,
                1
            );
            Limb(
                root,
                "Hand",
                new(side * 0.79f, 1.46f, 0),
                new(0.12f, 0.08f, 0.05f),
                0.6f,
                lower,
                new(side * 0.73f, 1.46f, 0),
                -30,
                30,
                20,
                20,
                1
            );
            var thigh = Limb(
                root,
                "Thigh",
                new(side * 0.1f, 0.72f, 0),
                new(0.14f, 0.42f, 0.14f),
                7,
                hips,
                new(side * 0.1f, 0.92f, 0),
                -90,
                30,
                30,
                20
            );
            var shin = Limb(
                root,
                "Shin",
                new(side * 0.1f, 0.3f, 0),
                new(0.12f, 0.4f, 0.12f),
                4,
                thigh,
                new(side * 0.1f, 0.5f, 0),
                0,
                120,
                3,
                3
            );
            if (side > 0)
                Limb(
                    root,
                    "Foot",
                    new(side * 0.1f, 0.06f, 0.05f),
                    new(0.1f, 0.08f, 0.24f),
                    1,
                    shin,
                    new(side * 0.1f, 0.1f, 0),
                    -25,
                    25,
                    10,
                    10
                );
        }
        var figure = new Figure(root);
        foreach (var limb in figure.Limbs)
            limb.Kinematic = kinematic;
        root.SetActive(active);
        return figure;
    }

    private static Body Limb(
        SceneObject root, string name, Vector3 at, Vector3 size, float mass,
        Body? above = null, Vector3 joint = default, float low = 0, float high = 0, float swing1 = 0, float swing2 = 0, int axis = 0)
    {
        var limb = new SceneObject(name, root) { Layer = Layers.Index("Ragdoll0") };
        limb.Transform.LocalPosition = at;
        limb.Add<BoxCollider>().Size = size;
        var body = limb.Add<Body>();
        body.Mass = mass;
        // The hips have no limb above them and so get no joint, which Gap counts as 0.
        if (above is null)
            return body;
        var made = limb.Add<CharacterJoint>();
        made.ConnectedBody = above;
        // Both places are relative to the root and the limb isn't turned yet, so the difference is
        // the joint's place in the limb's own space. For the head, 1.56 - 1.7 puts it 0.14 below
        // the centre.
        made.Anchor = joint - at;
        (made.Axis, made.SwingAxis) = axis switch
        {
            0 => (Vector3.UnitX, Vector3.UnitZ),
            1 => (Vector3.UnitY, Vector3.UnitZ),
            _ => (Vector3.UnitZ, Vector3.UnitY),
        };
        made.Twist = new JointLimits(low, high);
        made.Swing1 = swing1;
        made.Swing2 = swing2;
        return body;
    }

    /// <summary>
    /// The constructor gathers the copied limbs in the same way, so equal indexes mean the same
    /// limb in both figures.
    /// </summary>
    public Figure Copy() => new(EngineObject.Copy(Root));

    /// <summary>
    /// Spin isn't counted, so energy that passes from spin into movement shows up as a gain.
    /// </summary>
    public float Energy => Limbs.Sum(static limb => limb.Mass * limb.Velocity.LengthSquared() / 2);

    public float Fastest => Limbs.Max(static limb => limb.Velocity.Length());

    /// <summary>Distance between the two halves of the joint that is pulled apart the farthest, in metres.</summary>
    public float Gap => Limbs.Max(static limb => limb.Get<CharacterJoint>() is { Link: { } link } ? link.Gap.Length() : 0);

    /// <summary>Sets a random pose beyond the joints' limits, slightly stretched.</summary>
    public void Distort(ChanceSource chance)
    {
        // The limbs are direct children of the root, so turning one doesn't carry its neighbours
        // along and the joints come apart. The turn is replaced but the shift is added, so a
        // second call stretches further.
        foreach (var limb in Limbs)
        {
            limb.Transform.LocalRotation = Maths.FromEuler(chance.Range(-60f, 60f), chance.Range(-60f, 60f), chance.Range(-60f, 60f));
            limb.Transform.LocalPosition += chance.InUnitSphere * 0.05f;
        }
    }

    /// <summary>Activates the ragdoll and sets the speed of all limbs in one call, as when a rider is thrown off.</summary>
    public void Throw(Vector3 velocity)
    {
        Root.SetActive(true);
        foreach (var limb in Limbs)
        {
            // The speed is set last, once the limb is active and no longer kinematic.
            limb.Kinematic = false;
            limb.Velocity = velocity;
        }
    }
}
