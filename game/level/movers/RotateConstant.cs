namespace Game;

/// <summary>Turns an object by the same angle in every frame.</summary>
public sealed class RotateConstant : Component
{
    /// <summary>Rotation per frame, in degrees.</summary>
    public float angleSpeed = -0.5f;

    public Vector3 axis1 = Vector3.UnitZ;
    public bool randSpeed;
    public bool randSign = true;

    /// <summary>Lower limit for a random <see cref="angleSpeed"/>, in degrees per frame.</summary>
    public float minSpeed = 2;

    /// <summary>Upper limit for a random <see cref="angleSpeed"/>, in degrees per frame.</summary>
    public float maxSpeed = 5;
    public bool randStartPos;
    public (float Min, float Max) minMaxStartPos = (0, 360);

    protected override void OnCreated()
    {
        if (randSpeed)
        {
            angleSpeed = Chance.Range(minSpeed, maxSpeed);
            if (randSign && Chance.Range(-1f, 1f) < 0)
                angleSpeed = -angleSpeed;
        }
        if (randStartPos)
            Transform.Turn(axis1 * Chance.Range(minMaxStartPos.Min, minMaxStartPos.Max));
    }

    protected override void FrameStep() => Transform.Turn(axis1 * angleSpeed);
}
