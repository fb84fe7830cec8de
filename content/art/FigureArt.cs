/*
 * Builds a jointed figure from two parts that must match: a tree of joint objects, and a mesh
 * whose boxes each belong to one joint. Put creates the joints under a new root, shows the mesh on
 * a separate skin object and binds the joints to it. The numbers that Build passes to Part are
 * indices into Joints, so reordering that table means changing Build too.
 */
namespace GameContent;

/// <summary>
/// A person made of simple shapes: one mesh, bent by joints. The feet are at the origin, the height is 1.8 m, and the
/// face points to +z.
/// </summary>
internal static class FigureArt
{
    /// <summary>
    /// Positions are relative to the parent: the left hand is at 0.92 + 0.22 + 0.3 - 0.3 = 1.14 m.
    /// Parents must precede their children, because Put looks up parents already created.
    /// </summary>
    private static readonly (string Name, int Parent, Vector3 At)[] Joints =
    [
        ("Hips", -1, new(0, 0.92f, 0)), ("Chest", 0, new(0, 0.22f, 0)), ("Head", 1, new(0, 0.4f, 0)),
        ("Left arm", 1, new(-0.24f, 0.3f, 0)), ("Left hand", 3, new(0, -0.3f, 0)),
        ("Right arm", 1, new(0.24f, 0.3f, 0)), ("Right hand", 5, new(0, -0.3f, 0)),
        ("Left leg", 0, new(-0.11f, -0.06f, 0)), ("Left shin", 7, new(0, -0.42f, 0)),
        ("Right leg", 0, new(0.11f, -0.06f, 0)), ("Right shin", 9, new(0, -0.42f, 0)),
    ];

    public static SkinnedMeshRenderer Put(
        SceneBuilder s,
        string name,
        Color shirt,
        Vector3 at,
        Vector3 euler = default,
        SceneObject? parent = null
    )
    {
        var root = s.Object(name, parent, at, euler);
        var joints = new Transform[Joints.Length];
        for (var i = 0; i < joints.Length; i++)
            joints[i] = s.Object(Joints[i].Name, Joints[i].Parent < 0 ? root : joints[Joints[i].Parent].Object, Joints[i].At).Transform;
        var skin = s.Object("Skin", root).Add<SkinnedMeshRenderer>();
        // Only the shirt colour varies the mesh, so it alone completes the shared name.
        skin.Show(s.Shared($"mesh figure {shirt}", () => Build(shirt)), Paints.Matte);
        skin.Bind(joints);
        return skin;
    }

    private static Mesh Build(Color shirt) => new MeshBuilder(41) { Variation = 0.03f }.Build("figure", mesh =>
    {
        var skin = Color.Hex("F2B98A");
        var trousers = Color.Hex("34508C");
        var hair = Color.Hex("5A3A24");
        // Centres are measured from the feet, not from the joint.
        Part(0, trousers, new(0, 0.94f, 0), new(0.34f, 0.2f, 0.22f));
        Part(1, shirt, new(0, 1.25f, 0), new(0.42f, 0.46f, 0.25f));
        Part(2, skin, new(0, 1.68f, 0), new(0.25f, 0.28f, 0.25f));
        Part(2, hair, new(0, 1.81f, -0.02f), new(0.28f, 0.1f, 0.29f));
        // The eyes are centred on the front of the head, at 0.25 / 2 = 0.125, so half their depth
        // sticks out.
        Part(2, Palette.Dark, new(-0.06f, 1.7f, 0.125f), new(0.035f, 0.05f, 0.02f));
        Part(2, Palette.Dark, new(0.06f, 1.7f, 0.125f), new(0.035f, 0.05f, 0.02f));
        for (var side = -1; side <= 1; side += 2)
        {
            // Adding 1 to either index gives its child, the hand or shin.
            var arm = side < 0 ? 3 : 5;
            var leg = side < 0 ? 7 : 9;
            Part(arm, shirt, new(side * 0.27f, 1.3f, 0), new(0.13f, 0.34f, 0.14f));
            Part(arm + 1, skin, new(side * 0.27f, 1, 0), new(0.1f, 0.32f, 0.11f));
            Part(leg, trousers, new(side * 0.11f, 0.66f, 0), new(0.16f, 0.46f, 0.18f));
            Part(leg + 1, trousers, new(side * 0.11f, 0.26f, 0), new(0.14f, 0.42f, 0.16f));
            Part(leg + 1, Palette.White, new(side * 0.11f, 0.05f, 0.05f), new(0.15f, 0.1f, 0.28f));
        }

        void Part(int joint, Color color, Vector3 center, Vector3 size)
        {
            mesh.Joint = joint;
            mesh.Paint(color).Box(center, size, Math.Min(size.X, size.Z) * 0.18f);
        }
    });
}
