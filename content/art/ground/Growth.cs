namespace GameContent;

/// <summary>Plants for ground that is not level: flowers, grass, bushes and a stone here and there.</summary>
internal static class Growth
{
    /// <param name="number">Determines which plant is added.</param>
    /// <param name="isLow">Whether to leave out plants that would be in a vehicle's way.</param>
    public static void Add(MeshBuilder mesh, Vector3 at, int number, bool isLow = false)
    {
        var pen = new GroundPen(mesh, (ulong)(number + 1));
        mesh.Push().Move(at).Turn(0, number * 77, 0);
        if (number % 3 == 0 && !isLow)
            mesh.Scale(1.2f + number % 4 * 0.3f)
                .Add(number % 4 == 0 ? Plants.Rock(number % Plants.Kinds, far: true) : Plants.Bush(number % Plants.Kinds, far: true));
        else if (number % 3 == 1)
            Lawn.AddFlowers(pen, Vector2.Zero);
        else
            pen.Scatter(7, -2, 2, spot => pen.Tuft(spot, pen.Chance(0.5f, 1.1f), Lawn.Blades), near: -2, far: 2);
        mesh.Pop();
    }
}
