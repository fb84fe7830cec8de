namespace GameContent;

/// <summary>The recorder films the vehicle when it meets this one.</summary>
internal sealed class Filmed : Component
{
    /// <summary>The way from the vehicle to the recorder, beside what it comes to next: it passes with its lamps toward the lens.</summary>
    private static readonly Vector3 Eye = new(9, 0, 8);

    /// <summary>Metres a second. Who only falls over beside a wreck is not worth a shot.</summary>
    private const float Least = 8;

    /// <summary>Real seconds.</summary>
    private const float Length = 1;

    public SlowMotionCamera? recorder;

    /// <summary>The recorder stands on the other side of the vehicle.</summary>
    public Transform opposite = null!;

    public void Roll()
    {
        if (RearWheelDrive.Velocity.Length() < Least)
            return;
        opposite.Position = RearWheelDrive.WorldPos - Eye;
        recorder.OrNone()?.EnableSlowMotionCamera(opposite, Length);
    }
}
