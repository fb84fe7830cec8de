/*
 * Searches the physics tree in a cube around the camera and adds lines for what it finds, coloured
 * by the state of each collider. Write picks a drawing method by shape type: triangles and boxes
 * get their edges, while other convex shapes are sampled through their support function. Wheels
 * come from the solver's list and contacts from the contact pass, so the search does not limit
 * either. Positions are read from the bodies at the moment of the call.
 */
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>Draws the outlines of colliders near the camera and the points where they touch, to find errors.</summary>
internal sealed class Outlines(DynamicTree tree, FarGround far, ContactPass contacts)
{
    /// <summary>
    /// Half the side of the searched cube, so the reach is 60 along each axis and more toward the
    /// corners.
    /// </summary>
    private const float Sight = 60;
    private const int Corners = 24;

    private static readonly Color Level = new(0.9f, 0.9f, 0.9f, 0.5f);
    private static readonly Color Volume = new(1, 0.85f, 0.1f);
    private static readonly Color Led = new(1, 0.45f, 0.1f);
    private static readonly Color Moving = new(0.2f, 1, 0.3f);
    private static readonly Color Asleep = new(0.3f, 0.6f, 1);

    /// <summary>
    /// Reused by each call, so its list must be cleared before a search. It is not readonly because
    /// Query takes it by ref.
    /// </summary>
    private ProxyList _found = new([]);

    public void Write(LinePass lines)
    {
        var sight = new JBoundingBox(lines.CameraPosition - new Vector3(Sight), lines.CameraPosition + new Vector3(Sight));
        // Must come before the query, which finds only triangles that are already in the tree.
        far.EnterNear(sight);
        _found.Items.Clear();
        tree.Query(ref _found, sight);
        foreach (var proxy in _found.Items)
        {
            var part = Simulation.PartOf(proxy);
            var color = ColorOf(part);
            switch (proxy)
            {
                case TrianglePart triangle:
                    triangle.GetWorldVertices(out var a, out var b, out var c);
                    lines.Add(a, b, color);
                    lines.Add(b, c, color);
                    lines.Add(c, a, color);
                    break;
                // A box is also a ConvexPart, so this case has to come first.
                case BoxPart box:
                    Write(lines, box, color);
                    break;
                case ConvexPart convex:
                    Write(lines, convex, color);
                    break;
            }
        }
        foreach (var vehicle in WheelSolver.Vehicles)
            foreach (var wheel in vehicle.Wheels)
                if (wheel.Running)
                    Write(lines, wheel);
        contacts.Outline(lines);
    }

    private static Color ColorOf(Part part) =>
        ColorOf(part.IsTrigger, part.Solid.Body is null, part.Solid.IsDynamic, part.Solid.IsAwake);

    /// <summary>
    /// The first match wins: a trigger on a moving body gets Volume, and sleep matters only for
    /// dynamic bodies.
    /// </summary>
    public static Color ColorOf(bool isTrigger, bool isLevel, bool isDynamic, bool isAwake)
    {
        if (isTrigger)
            return Volume;
        if (isLevel)
            return Level;
        if (!isDynamic)
            return Led;
        return isAwake ? Moving : Asleep;
    }

    /// <summary>
    /// Converts a point relative to the body's centre of mass, where shapes are placed, to world
    /// space.
    /// </summary>
    private static Vector3 Place(ConvexPart part, in JVector own)
    {
        ref var data = ref part.RigidBody.Data;
        return data.Position + JVector.Transform(own, data.Orientation);
    }

    private static void Write(LinePass lines, BoxPart box, Color color)
    {
        // Neighbouring corners differ in one bit of their number. Corner 0 leads to 1, 2 and 4,
        // corner 3 only to 7, so each of the 12 edges is drawn once.
        for (var from = 0; from < 8; from++)
            for (var side = 1; side < 8; side *= 2)
                if ((from & side) == 0)
                    lines.Add(Place(box, box.Corner(from)), Place(box, box.Corner(from | side)), color);
    }

    /// <summary>Draws three outlines of a shape, one around each axis.</summary>
    private static void Write(LinePass lines, ConvexPart part, Color color)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            var before = Vector3.Zero;
            // The last step repeats the first direction, which closes the loop.
            for (var i = 0; i <= Corners; i++)
            {
                var (sine, cosine) = MathF.SinCos(i * 2 * MathF.PI / Corners);
                part.SupportMap(
                    axis switch
                    {
                        0 => new JVector(0, cosine, sine),
                        1 => new JVector(sine, 0, cosine),
                        _ => new JVector(cosine, sine, 0),
                    },
                    out var own
                );
                var point = Place(part, own);
                // Neighbouring directions often give the same corner of a shape, which would add
                // lines without length.
                if (i > 0 && point != before)
                    lines.Add(before, point, color);
                before = point;
            }
        }
    }

    private static void Write(LinePass lines, WheelCollider wheel)
    {
        wheel.GetPose(out var center, out var rotation);
        // Here the colours show ground contact, not movement.
        var color = wheel.IsGrounded ? Moving : Led;
        var before = center;
        for (var i = 0; i <= Corners; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2 * MathF.PI / Corners);
            // Begins at the centre of the wheel, so that one spoke is drawn and its rotation is visible.
            var point = center + Vector3.Transform(new Vector3(0, cosine, sine) * wheel.Radius, rotation);
            lines.Add(before, point, color);
            before = point;
        }
    }
}
