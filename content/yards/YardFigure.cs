/*
 * Builds a figure from box-shaped bodies that are linked by joints, and tells when it has come to
 * rest. Build creates the limbs from the hips outwards, because each joint needs the body above it
 * to exist already. Add makes every limb kinematic, so the figure keeps its pose until Fall
 * releases all of them. YardShow then waits until IsStill is true.
 */
namespace GameContent;

/// <summary>A ragdoll of simple boxes, which hangs in the air until <see cref="YardShow"/> lets it fall.</summary>
internal sealed class YardFigure : Component
{
    public List<Body> limbs = [];

    /// <summary>
    /// Compares with exactly zero, so one creeping limb keeps the result false. An empty list
    /// counts as still.
    /// </summary>
    public bool IsStill
    {
        get
        {
            foreach (var limb in limbs)
                if (limb.Velocity != Vector3.Zero)
                    return false;
            return true;
        }
    }

    public void Fall()
    {
        foreach (var limb in limbs)
            limb.Kinematic = false;
    }

    public static YardFigure Build(SceneBuilder s, Vector3 at)
    {
        var root = s.Object("Figure", at: at);
        var figure = root.Add<YardFigure>();
        // The hips must stay the first limb: YardShow aims the camera at limbs[0] and logs its
        // height as the result.
        var hips = figure.Add(s, "Hips", new(0, 1, 0), new(0.34f, 0.22f, 0.22f), 14, Palette.SteelBlue);
        var chest = figure.Add(
            s,
            "Chest",
            new(0, 1.36f, 0),
            new(0.42f, 0.46f, 0.25f),
            20,
            Palette.RailRed,
            hips,
            new(0, 1.12f, 0),
            -25,
            40,
            15
        );
        figure.Add(s, "Head", new(0, 1.78f, 0), new(0.26f, 0.3f, 0.26f), 5, Palette.Sand, chest, new(0, 1.61f, 0), -35, 25, 25);
        // The sign mirrors the X values: the arms are at -0.29 and 0.29, with their joints at
        // -0.26 and 0.26.
        foreach (var side in new[] { -1, 1 })
        {
            var arm = figure.Add(
                s,
                "Arm",
                new(side * 0.29f, 1.37f, 0),
                new(0.13f, 0.36f, 0.13f),
                2.5f,
                Palette.RailRed,
                chest,
                new(side * 0.26f, 1.54f, 0),
                -80,
                60,
                60
            );
            // Twist from -120 to 0 with a swing of only 3 makes the elbow a hinge that bends one
            // way. The foot below uses 0 to 120, so the knee bends the opposite way.
            figure.Add(
                s,
                "Hand",
                new(side * 0.29f, 1.02f, 0),
                new(0.11f, 0.34f, 0.11f),
                2,
                Palette.Sand,
                arm,
                new(side * 0.29f, 1.19f, 0),
                -120,
                0,
                3
            );
            var leg = figure.Add(
                s,
                "Leg",
                new(side * 0.1f, 0.69f, 0),
                new(0.16f, 0.42f, 0.17f),
                7,
                Palette.SteelBlue,
                hips,
                new(side * 0.1f, 0.9f, 0),
                -90,
                30,
                25
            );
            figure.Add(
                s,
                "Foot",
                new(side * 0.1f, 0.26f, 0.01f),
                new(0.14f, 0.44f, 0.16f),
                4,
                Palette.Dark,
                leg,
                new(side * 0.1f, 0.48f, 0),
                0,
                120,
                3
            );
        }
        return figure;
    }

    /// <summary>
    /// Takes at and joint in the same coordinates. Without a body above, the limb gets no joint and
    /// the joint arguments are ignored.
    /// </summary>
    private Body Add(
        SceneBuilder s, string name, Vector3 at, Vector3 size, float mass, Color color,
        Body? above = null, Vector3 joint = default, float low = 0, float high = 0, float swing = 0)
    {
        var limb = s.Put(name, new MeshBuilder(34).Paint(color).Box(default, size, 0.035f).Build(name), Paints.Matte, Object, at);
        limb.Layer = Layers.Index("Ragdoll0");
        limb.Add<BoxCollider>().Size = size;
        var body = limb.Add<Body>();
        body.Mass = mass;
        // Set before the limb is used, so that physics can't pull the figure down while it is
        // waiting for Fall.
        body.Kinematic = true;
        body.Interpolation = Interpolation.Interpolate;
        limbs.Add(body);
        if (above is null)
            return body;
        var made = limb.Add<CharacterJoint>();
        made.ConnectedBody = above;
        // The anchor is relative to the limb's centre. For the head, 1.61 - 1.78 = -0.17, just
        // below its box, which reaches 0.15 down.
        made.Anchor = joint - at;
        made.Axis = Vector3.UnitX;
        made.SwingAxis = Vector3.UnitZ;
        made.Twist = new JointLimits(low, high);
        made.Swing1 = made.Swing2 = swing;
        return body;
    }
}
