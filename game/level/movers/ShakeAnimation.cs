namespace Game;

/// <summary>Shakes its object by small random angles.</summary>
public sealed class ShakeAnimation : Component
{
    /// <summary>Maximum time between two changes of the angle, in seconds.</summary>
    public float maxDuration = 0.2f;

    /// <summary>Maximum angle, in degrees.</summary>
    public float angleNoiseFactor = 1;

    private float duration;
    private float time_;
    private Vector3 noiseAngles;
    private Vector3 prevAngles;

    protected override void FrameStep()
    {
        if (time_ < duration)
        {
            time_ += Time.Delta;
            Transform.LocalEuler = Maths.Lerp(prevAngles, noiseAngles, time_ / duration);
            return;
        }
        duration = Chance.Value * maxDuration;
        noiseAngles = Vector3.Zero.Random(Vector3.One) * angleNoiseFactor;
        prevAngles = Transform.LocalEuler;
        time_ = 0;
    }
}
