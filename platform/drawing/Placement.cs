namespace Stage;

/// <summary>The position, rotation and scale of an object to draw, kept until the object moves.</summary>
internal struct Placement
{
    public Vector4 X;
    public Vector4 Y;
    public Vector4 Z;
    public Bounds Bounds;
    public bool Mirrored;

    public void Set(in Matrix4x4 world, in Bounds local)
    {
        X = new Vector4(world.M11, world.M21, world.M31, world.M41);
        Y = new Vector4(world.M12, world.M22, world.M32, world.M42);
        Z = new Vector4(world.M13, world.M23, world.M33, world.M43);
        Bounds = local.Transform(world);
        Mirrored = Vector3.Dot(
            new Vector3(world.M11, world.M12, world.M13),
            Vector3.Cross(new Vector3(world.M21, world.M22, world.M23), new Vector3(world.M31, world.M32, world.M33))) < 0;
    }
}
