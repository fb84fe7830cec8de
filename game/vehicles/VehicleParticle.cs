namespace Game;

/// <summary>Sparks where the vehicle hits something.</summary>
public sealed class VehicleParticle : Component
{
    private const float Interval = 0.3f;

    /// <summary>Particles for hits, used in turn.</summary>
    public ParticleSystem[] hitParticle = [];

    private int _hitParticleCounter;
    private double _hitParticleInterval = double.NegativeInfinity;

    protected override void ContactBegan(Contact contact)
    {
        var other = contact.Other;
        if (other == null || other.Layer == RearWheelDrive.CarLayerValue || other.Tag == HitTags.IgnoreHitCar || !GameManager.inGameplay)
            return;
        if (Time.RealNow <= _hitParticleInterval + Interval || hitParticle.Length == 0 || contact.Points.Length == 0)
            return;
        _hitParticleInterval = Time.RealNow;
        var point = contact.Points[0];
        // Move the next particle system to the hit. The particle system is a separate object, so the vehicle itself does not move.
        var burst = hitParticle[_hitParticleCounter % hitParticle.Length];
        _hitParticleCounter++;
        if (burst == null)
            return;
        burst.Transform.SetPose(point.Position, Maths.LookRotation(-point.Normal));
        burst.Play();
    }
}
