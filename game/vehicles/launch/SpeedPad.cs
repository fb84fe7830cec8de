namespace Game;

/// <summary>What boost pads and speed arrows have in common: the two materials, and the push.</summary>
internal static class SpeedPad
{
    /// <summary>Aims the vehicle along the pad and multiplies its speed.</summary>
    public static void Push(RearWheelDrive vehicle, Transform pad, float powerFactor, float minVelocityMagnitude)
    {
        var velocity = pad.Forward * (vehicle.rigid.Velocity.Length() * powerFactor);
        if (velocity.Length() < minVelocityMagnitude)
            velocity = Maths.Normalise(velocity) * minVelocityMagnitude;
        vehicle.rigid.Velocity = velocity;
    }

    /// <summary>Gives all renderers one resting material, and makes its bright twin.</summary>
    public static (Material? Resting, Material? Bright) Paint(Material? material, Color resting, Color bright, params ReadOnlySpan<Renderer[]> rows)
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
            if (renderer != null)
                renderer.Material = material;
    }
}
