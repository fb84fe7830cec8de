namespace GameContent;

/// <summary>Predicts where a falling body will land.</summary>
internal static class Descent
{
    public static float SecondsTo(this Body body, float height)
    {
        var gravity = -PhysicsWorld.Gravity.Y;
        var up = body.Velocity.Y;
        return (up + MathF.Sqrt(up * up + 2 * gravity * Math.Max(body.Position.Y - height, 0))) / gravity;
    }

    /// <summary>Height of the body when it reaches the given z, in metres. Negative if the body lands before it gets there.</summary>
    public static float HeightAt(this Body body, float z)
    {
        var seconds = Math.Max(z - body.Position.Z, 0) / Math.Max(body.Velocity.Z, 1);
        return body.Position.Y + (body.Velocity.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;
    }

    /// <summary>A flat ring on the ground that marks where a character will land.</summary>
    public static Mesh Ring(float radius, float width, Color color) =>
        ContentStore.Shared(
            $"mesh ground ring {radius} {width} {color}",
            () =>
            {
                const int corners = 40;
                const float high = 0.05f;
                var mesh = new MeshBuilder { Variation = 0 }.Paint(color);
                var inner = radius - width / 2;
                var outer = radius + width / 2;
                for (var i = 0; i < corners; i++)
                {
                    var from = Direction(i);
                    var to = Direction(i + 1);
                    mesh.Quad(At(from, inner, high), At(from, outer, high), At(to, outer, high), At(to, inner, high))
                        .Quad(At(from, outer, -high), At(from, inner, -high), At(to, inner, -high), At(to, outer, -high))
                        .Quad(At(from, outer, high), At(from, outer, -high), At(to, outer, -high), At(to, outer, high))
                        .Quad(At(from, inner, -high), At(from, inner, high), At(to, inner, high), At(to, inner, -high));
                }
                return mesh.Build("ground ring");

                static Vector3 Direction(int corner) =>
                    new(MathF.Sin(corner * MathF.Tau / corners), 0, MathF.Cos(corner * MathF.Tau / corners));
                static Vector3 At(Vector3 direction, float far, float up) => direction * far + new Vector3(0, up, 0);
            }
        );
}
