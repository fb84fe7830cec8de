/*
 * Holds one table of limbs and derives from it what is needed to draw, pose, animate and simulate
 * the driver. When the class is first used, the table is built, then each limb's joint position
 * and hierarchy path. A mesh builder is placed limb by limb through Onto or PlaceOf, Build creates
 * the bones and binds the skin to them, and AddBodies can then turn those bones into a ragdoll.
 * Meshes, poses, bones and bodies have only the limb index in common, so they must all keep the
 * table's order.
 */
namespace GameContent;

/// <summary>The driver's skeleton: 15 limbs, 1.6 m high, facing +z.</summary>
internal static class DriverBody
{
    public const int Hips = 0;
    public const int Chest = 1;
    public const int Head = 2;
    /// <summary>
    /// The left side fills 3 to 8, so the right side starts at 9. DriverArt passes 3 and 9 as plain
    /// numbers and has to change along with this.
    /// </summary>
    public const int RightArm = 9;

    /// <summary>
    /// Within a side the hand is at first + 2 and the foot at first + 5, so 3 gives 5 and 8, and 9
    /// gives 11 and 14.
    /// </summary>
    public static readonly int[] Feet = [8, 14];
    public static readonly int[] Hands = [5, 11];

    /// <summary>
    /// A limb must come after the one it hangs from, because the loops below look up the parent's
    /// finished entry. The table must also stay above Joints and Paths, since static fields are
    /// initialized in the order of the text. BodyPose.Limbs lists its angles in the same order.
    /// </summary>
    public static readonly Limb[] Limbs =
    [
        new("Hips", -1, new(0, 0.75f, 0), new(0, 0, 0), new(0.32f, 0.2f, 0.22f), 13),
        new("Chest", Hips, new(0, 0.09f, 0), new(0, 0.21f, 0), new(0.38f, 0.38f, 0.25f), 20)
        {
            Bend = new(-40, 20),
            Swing = 15,
            Roll = 20,
        },
        new("Head", Chest, new(0, 0.41f, 0), new(0, 0.18f, 0.01f), new(0.35f, 0.35f, 0.37f), 6)
        {
            Bend = new(-35, 30),
            Swing = 25,
            Roll = 40,
        },
        .. Side("Left", -1, 3),
        .. Side("Right", 1, RightArm),
    ];

    /// <summary>
    /// The sign x mirrors positions only: -1 is left, 1 is right. Limits are the same on both
    /// sides.
    /// </summary>
    private static Limb[] Side(string side, int x, int first) =>
        [
            new(side + "Arm", Chest, new(x * 0.23f, 0.34f, 0), new(x * 0.03f, -0.12f, 0), new(0.13f, 0.3f, 0.13f), 2.6f)
            {
                // Bend is the range about x, where negative is forward. So the forearm, from -125
                // to 0, folds only forward, and the tibia, from 0 to 130, only backward.
                Bend = new(-150, 45),
                Swing = 75,
                Roll = 40,
            },
            new(side + "ForeArm", first, new(x * 0.05f, -0.24f, 0), new(x * 0.01f, -0.11f, 0), new(0.115f, 0.24f, 0.115f), 1.8f)
            {
                Bend = new(-125, 0),
                Swing = 3,
                Roll = 3,
            },
            new(side + "Hand", first + 1, new(x * 0.015f, -0.23f, 0), new(0, -0.07f, 0.01f), new(0.11f, 0.15f, 0.13f), 0.9f)
            {
                Bend = new(-40, 40),
                Swing = 20,
                Roll = 10,
            },
            new(side + "Leg", Hips, new(x * 0.105f, -0.05f, 0), new(x * 0.005f, -0.15f, 0), new(0.17f, 0.32f, 0.18f), 7)
            {
                Bend = new(-110, 25),
                Swing = 35,
                Roll = 20,
            },
            new(side + "Tibia", first + 3, new(x * 0.01f, -0.3f, 0), new(0, -0.14f, 0), new(0.145f, 0.3f, 0.155f), 4)
            {
                Bend = new(0, 130),
                Swing = 3,
                Roll = 3,
            },
            new(side + "Foot", first + 4, new(0, -0.28f, 0), new(0, -0.06f, 0.05f), new(0.14f, 0.12f, 0.3f), 1.4f)
            {
                Bend = new(-25, 35),
                Swing = 10,
                Roll = 8,
            },
        ];

    /// <summary>Positions of the joints in the upright figure.</summary>
    private static readonly Vector3[] Joints = MakeJoints();

    /// <summary>Paths of the limbs in the hierarchy, for animation clips.</summary>
    public static readonly string[] Paths = MakePaths();

    private static Vector3[] MakeJoints()
    {
        var joints = new Vector3[Limbs.Length];
        // Joints in the table are relative to the limb above, so they add up: hips 0.75, chest
        // 0.75 + 0.09 = 0.84, head 0.84 + 0.41 = 1.25 m high.
        for (var i = 0; i < joints.Length; i++)
            joints[i] = Limbs[i].Joint + (i == 0 ? default : joints[Limbs[i].Above]);
        return joints;
    }

    private static string[] MakePaths()
    {
        var paths = new string[Limbs.Length];
        // The left hand, for example, gets "Hips/Chest/LeftArm/LeftForeArm/LeftHand". Bones uses
        // the same names and parents, so a renamed limb changes both.
        for (var i = 0; i < paths.Length; i++)
            paths[i] = Limbs[i].Above < 0 ? Limbs[i].Name : paths[Limbs[i].Above] + "/" + Limbs[i].Name;
        return paths;
    }

    /// <summary>Index of the limb that a physics body belongs to, or -1 if it is no limb (a hat, for example).</summary>
    public static int IndexOf(Body body) => Array.FindIndex(Limbs, limb => limb.Name == body.Object.Name);

    /// <summary>Returns where a limb is while the driver takes a pose.</summary>
    public static Matrix4x4 PlaceOf(int limb, Vector3[] pose)
    {
        // With row vectors the left matrix acts first: the limb turns about its own joint, moves
        // to its place on the limb above, and then follows that limb's turn, up to the hips.
        var own = Matrix4x4.CreateFromQuaternion(Maths.FromEuler(pose[limb])) * Matrix4x4.CreateTranslation(Limbs[limb].Joint);
        var above = Limbs[limb].Above;
        return above < 0 ? own : own * PlaceOf(above, pose);
    }

    /// <summary>Lets everything that is added from now on move with a limb. Positions are relative to the limb's joint.</summary>
    public static MeshBuilder Onto(this MeshBuilder mesh, int limb)
    {
        mesh.Joint = limb;
        // This replaces any earlier place. It equals PlaceOf with all angles zero, so vertices
        // match the upright bones.
        mesh.Place = Matrix4x4.CreateTranslation(Joints[limb]);
        return mesh;
    }

    public static Transform[] Build(SceneBuilder s, SceneObject root, Suit suit) =>
        Build(s, root, DriverArt.Mesh(suit), Paints.Shining, Paints.Helmet);

    /// <summary>Builds the bones as children of the given object, together with the skin that moves with them.</summary>
    public static Transform[] Build(SceneBuilder s, SceneObject root, Mesh mesh) => Build(s, root, mesh, Paints.Matte, Paints.Gloss);

    private static Transform[] Build(SceneBuilder s, SceneObject root, Mesh mesh, Material cloth, Material helmet)
    {
        var bones = Bones(s, root);
        var skin = s.Object("Skin", root).Add<SkinnedMeshRenderer>();
        skin.Show(mesh, cloth, helmet);
        // The mesh refers to bones by the index set in Onto, so the array must be in table order.
        skin.Bind(bones);
        return bones;
    }

    /// <summary>The bones of an upright figure.</summary>
    public static Transform[] Bones(SceneBuilder s, SceneObject root)
    {
        var bones = new Transform[Limbs.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            var limb = Limbs[i];
            bones[i] = s.Object(limb.Name, limb.Above < 0 ? root : bones[limb.Above].Object, limb.Joint).Transform;
            // The layer is copied once, so root needs its layer before this call.
            bones[i].Object.Layer = root.Layer;
        }
        return bones;
    }

    /// <summary>Turns the bones of an upright figure into a ragdoll.</summary>
    public static Body[] AddBodies(Transform[] bones)
    {
        var bodies = new Body[bones.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            var limb = Limbs[i];
            bones[i].Object.AddSolid(limb.Center, limb.Size);
            var body = bodies[i] = bones[i].Object.Add<Body>();
            body.Mass = limb.Mass;
            // Kinematic bodies ignore forces, so the figure doesn't collapse until a caller clears
            // this flag.
            body.Kinematic = true;
            body.Interpolation = Interpolation.Interpolate;
            bones[i].Object.Add<RagdollHitParticlesHelper>();
            // The hips have nothing above them to be joined to, so they stay the free root of the
            // ragdoll.
            if (limb.Above < 0)
                continue;
            var joint = bones[i].Object.Add<CharacterJoint>();
            joint.ConnectedBody = bodies[limb.Above];
            joint.Axis = Vector3.UnitX;
            joint.SwingAxis = Vector3.UnitZ;
            joint.Twist = limb.Bend;
            joint.Swing1 = limb.Swing;
            joint.Swing2 = limb.Roll;
            joint.KeepPose();
        }
        return bodies;
    }
}
