namespace GameContent;

/// <summary>Where somebody who is thrown will come down.</summary>
internal static class Descent
{
    public static float SecondsTo(this Body body, float height)
    {
        var (gravity, up) = (-PhysicsWorld.Gravity.Y, body.Velocity.Y);
        return (up + MathF.Sqrt(up * up + 2 * gravity * Math.Max(body.Position.Y - height, 0))) / gravity;
    }

    /// <summary>Metres above the ground where he will be that far ahead; less than 0: he comes down before that.</summary>
    public static float HeightAt(this Body body, float z)
    {
        var seconds = Math.Max(z - body.Position.Z, 0) / Math.Max(body.Velocity.Z, 1);
        return body.Position.Y + (body.Velocity.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;
    }

    /// <summary>A flat ring that marks the place.</summary>
    public static Mesh Ring(float radius, float width, Color color) => ContentStore.Shared($"mesh ground ring {radius} {width} {color}", () =>
    {
        const int corners = 28;
        var mesh = new MeshBuilder { Variation = 0 }.Paint(color);
        for (var i = 0; i < corners; i++)
        {
            var ((sin, cos), (next, ahead)) = (MathF.SinCos(i * MathF.Tau / corners), MathF.SinCos((i + 1) * MathF.Tau / corners));
            mesh.Beam(new Vector3(sin, 0, cos) * radius, new Vector3(next, 0, ahead) * radius, width, 0.1f);
        }
        return mesh.Build("ground ring");
    });
}
