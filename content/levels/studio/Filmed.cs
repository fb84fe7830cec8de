namespace GameContent;

/// <summary>The recorder films the vehicle when it meets this one.</summary>
internal sealed class Filmed : Component
{
    /// <summary>Metres a second. Who only falls over beside a wreck is not worth a shot.</summary>
    private const float Least = 8;

    /// <summary>Real seconds.</summary>
    private const float Length = 1;

    public SlowMotionCamera? recorder;

    public void Roll()
    {
        if (RearWheelDrive.Velocity.Length() >= Least)
            recorder.OrNone()?.EnableSlowMotionCamera(Transform, Length);
    }
}
