namespace GameContent;

/// <summary>Adds colliders, triggers and bodies to scene objects.</summary>
internal static class Solids
{
    /// <summary>Adds a trigger box, which reports objects that enter it but doesn't stop them.</summary>
    public static BoxCollider AddZone(this SceneObject thing, Vector3 center, Vector3 size)
    {
        var box = thing.AddSolid(center, size);
        box.IsTrigger = true;
        return box;
    }

    public static BoxCollider AddZone(this SceneObject thing, Vector3 size) => thing.AddZone(default, size);

    public static BoxCollider AddSolid(this SceneObject thing, Vector3 center, Vector3 size)
    {
        var box = thing.Add<BoxCollider>();
        box.Center = center;
        box.Size = size;
        return box;
    }

    public static BoxCollider AddSolid(this SceneObject thing, Vector3 size) => thing.AddSolid(default, size);

    /// <param name="mass">Mass in kilograms.</param>
    /// <param name="kinematic">Whether the body stays in place until something wakes it.</param>
    public static Body AddBody(this SceneObject thing, float mass, bool kinematic = false)
    {
        var body = thing.Add<Body>();
        body.Mass = mass;
        body.Kinematic = kinematic;
        body.Interpolation = Interpolation.Interpolate;
        return body;
    }
}
