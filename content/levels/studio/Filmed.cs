namespace GameContent;

/// <summary>The recorder films the vehicle when it meets this one.</summary>
internal sealed class Filmed : Component
{
    public SlowMotionCamera? recorder;

    /// <summary>Real seconds.</summary>
    public float length = 1.6f;

    public void Roll() => recorder.OrNone()?.EnableSlowMotionCamera(Transform, length);
}
