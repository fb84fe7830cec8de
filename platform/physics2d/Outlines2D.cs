namespace Stage;

/// <summary>Draws the outlines of 2D colliders as they are in the simulation.</summary>
internal static class Outlines2D
{
    private const int Sides = 24;

    public static void Write(Simulation2D simulation, LinePass lines)
    {
        foreach (var form in simulation.Forms)
        {
            var solid = form.Solid;
            var color = Outlines.ColorOf(form.IsTrigger, solid.Body is null, solid.IsDynamic, solid.IsAwake);
            var depth = form.Collider.Transform.Position.Z;
            foreach (var piece in form.Pieces)
                Write(lines, piece, solid.Place, depth, color);
        }
    }

    private static void Write(LinePass lines, Piece2D piece, Place2D place, float depth, Color color)
    {
        if (piece.Corners.Length > 1)
        {
            for (var i = 0; i < piece.Corners.Length; i++)
                lines.Add(
                    new Vector3(place.Of(piece.Corners[i]), depth),
                    new Vector3(place.Of(piece.Corners[(i + 1) % piece.Corners.Length]), depth),
                    color
                );
            return;
        }
        // Draws the circle. Its first line goes from the centre to the edge and shows the rotation.
        var before = piece.Corners[0];
        for (var i = 0; i <= Sides; i++)
        {
            var point = piece.Corners[0] + Plane2D.Rotate(new Vector2(piece.Radius, 0), i * MathF.Tau / Sides);
            lines.Add(new Vector3(place.Of(before), depth), new Vector3(place.Of(point), depth), color);
            before = point;
        }
    }
}
