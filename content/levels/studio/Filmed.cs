namespace GameContent;

/// <summary>The recorder films the vehicle when it meets this one.</summary>
internal sealed class Filmed : Component
{
    /// <summary>Metres from the vehicle, beside what it comes to next: it passes with its lamps toward the lens.</summary>
    private static readonly Vector3 Eye = new(9, 0, 8);

    /// <summary>Metres a second. Who only falls over beside a wreck is not worth a shot.</summary>
    private const float Least = 8;

    public SlowMotionCamera? recorder;

    /// <summary>The recorder stands on the other side of the vehicle.</summary>
    public Transform opposite = null!;

    /// <summary>Real seconds.</summary>
    public float length = 1.6f;

    public void Roll()
    {
        if (RearWheelDrive.Velocity.Length() < Least)
            return;
        opposite.Position = RearWheelDrive.WorldPos - Eye;
        recorder.OrNone()?.EnableSlowMotionCamera(opposite, length);
    }
}
