namespace Game;

/// <summary>Code shared by boost pads and speed arrows: their two materials and the push.</summary>
internal static class SpeedPad
{
    /// <summary>
    /// Multiplies the speed of the vehicle and makes it move in the pad's direction. Works only once for each pad. Returns whether it has
    /// worked now.
    /// </summary>
    public static bool Throw(Component pad, Collider other, float powerFactor, float minVelocityMagnitude)
    {
        if (!pad.Enabled || other.Above<RearWheelDrive>() is not { } vehicle)
            return false;
        pad.Enabled = false;
        if (pad.Get<Collider>() is { } collider)
            collider.Enabled = false;
        var velocity = pad.Transform.Forward * (vehicle.rigid.Velocity.Length() * powerFactor);
        if (velocity.Length() < minVelocityMagnitude)
            velocity = Maths.Normalise(velocity) * minVelocityMagnitude;
        vehicle.rigid.Velocity = velocity;
        return true;
    }

    /// <summary>Gives all lights of a pad the same dark material, and creates a bright copy of it for lights that are on.</summary>
    public static (Material? Resting, Material? Bright) Paint(
        Material? material,
        Color resting,
        Color bright,
        params ReadOnlySpan<Renderer[]> rows
    )
    {
        foreach (var row in rows)
        {
            foreach (var renderer in row)
            {
                if (renderer == null)
                    continue;
                if (material == null)
                    material = renderer.Material;
                else
                    renderer.Material = material;
            }
        }
        if (material == null)
            return default;
        material.Color = resting;
        return (material, new Material(material) { Color = bright });
    }

    public static void SetAll(Renderer[] renderers, Material? material)
    {
        foreach (var renderer in renderers)
            renderer.OrNone()?.Material = material;
    }
}
