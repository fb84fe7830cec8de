namespace GameContent;

/// <summary>
/// Draws the jumps of a race vehicle: one jump when the vehicle comes onto ground that suits it, smaller jumps as long as it stays there,
/// and a large jump when it has won. Before the race, the vehicle rears up. During a jump, flames burn behind the vehicle. The race itself
/// isn't affected.
/// </summary>
internal sealed class StuntJumps : Component
{
    /// <summary>Duration of a jump of size 1, in seconds.</summary>
    private const float JumpTime = 0.95f;

    /// <summary>Height of a jump of size 1, in metres.</summary>
    private const float JumpHeight = 1.9f;

    /// <summary>While the vehicle drives on ground that suits it, it jumps again and again. This is the size of these jumps.</summary>
    private const float RepeatedSize = 0.8f;

    /// <summary>
    /// After a win, the vehicle jumps behind the finish line. This jump is this many times as high as <see cref="JumpHeight"/>.
    /// </summary>
    private const float VictorySize = 1.3f;

    /// <summary>Time on the ground between two jumps, in seconds.</summary>
    private const float RestTime = 0.3f;

    /// <summary>How far the nose rises and drops during a jump, in degrees.</summary>
    private const float NoseAngle = 16;

    /// <summary>How far the roof leans toward the camera during a jump, in degrees.</summary>
    private const float LeanAngle = 12;

    /// <summary>The flames start at this fraction of a jump.</summary>
    private const float FireFrom = 0.04f;

    /// <summary>The flames end at this fraction of a jump.</summary>
    private const float FireTo = 0.8f;

    /// <summary>How far the vehicle rears up before the race, in degrees.</summary>
    private const float RearUpAngle = 19;

    /// <summary>How far the vehicle rocks while it rears up before the race, in degrees.</summary>
    private const float RockAngle = 9;

    /// <summary>Time for one rocking movement, in seconds.</summary>
    private const float RockPeriod = 0.7f;

    /// <summary>Distance from the middle of the vehicle back to its rear wheels, in metres.</summary>
    private const float ToRearAxle = 1.3f;

    /// <summary>How fast the nose comes down when the race starts, in degrees per second for each degree that is left.</summary>
    private const float LoweringRate = 9;

    public CarType car = null!;
    public ParticleSystem[] flames = [];

    private float _time;
    private float _size;
    private float _rearing = 1;
    private bool _races, _suits;

    private float CurrentJumpTime => JumpTime * MathF.Sqrt(_size);

    public void EnterGround(bool suits)
    {
        if (suits && !_suits)
            Jump(1);
        _suits = suits;
    }

    protected override void FrameStep()
    {
        if (CarTypeController.Instance is not { } race)
            return;
        if (_races && !race.IsGame && race.ItsVictory && race.CurrentCar == car)
            Jump(VictorySize);
        _races = race.IsGame;
        if (_suits && _races && _time > CurrentJumpTime + RestTime)
            Jump(RepeatedSize);
        _time += Time.Delta;
        var part = _size == 0 ? 1 : Maths.Clamp01(_time / CurrentJumpTime);
        var up = _size * MathF.Sin(part * MathF.PI);
        if (_races || _size > 0)
            _rearing *= 1 - Maths.Clamp01(LoweringRate * Time.Delta);
        var rears = _rearing * (RearUpAngle + RockAngle * MathF.Sin((float)Time.Now / RockPeriod * MathF.Tau + car.WorldPosition.Z));
        Transform.LocalPosition = new Vector3(0, up * JumpHeight + ToRearAxle * MathF.Sin(rears * Maths.ToRadians), 0);
        Transform.LocalRotation = Maths.FromEuler(-LeanAngle * up, 0, rears + NoseAngle * up * MathF.Cos(part * MathF.PI * 0.8f));
        foreach (var flame in flames)
            flame.Emission = _rearing > 0.5f || part is > FireFrom and < FireTo;
    }

    private void Jump(float size)
    {
        _time = 0;
        _size = size;
    }
}
