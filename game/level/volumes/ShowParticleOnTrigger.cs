namespace Game;

/// <summary>Shows a particle effect where the vehicle enters this volume.</summary>
public sealed class ShowParticleOnTrigger : Component
{
    public SceneObject? particleTemplate;
    public float scaleFactor = 1;

    /// <summary>Minimum time between two particle effects, in seconds of real time.</summary>
    public float interval = 1;

    private double _showTime;

    protected override void TriggerBegan(Collider other)
    {
        if (particleTemplate == null || Time.RealNow <= _showTime || other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        _showTime = Time.RealNow + interval;
        var effect = Copy(particleTemplate, Transform).Transform;
        effect.Position = other.Transform.Position with { Y = Transform.Position.Y };
        effect.LocalScale = new Vector3(scaleFactor);
    }
}
