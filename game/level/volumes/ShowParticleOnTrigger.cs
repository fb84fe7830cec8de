namespace Game;

/// <summary>Shows an effect where the vehicle crosses the volume.</summary>
public sealed class ShowParticleOnTrigger : Component
{
    public SceneObject? particleTemplate;
    public float scaleFactor = 1;

    /// <summary>Real seconds between two effects.</summary>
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
