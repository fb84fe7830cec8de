namespace GameContent;

/// <summary>
/// Who comes onto ground that suits him leaps onto it with fire from behind, and over it in smaller leaps; the winner leaps behind the
/// line. Before the race he rears up, with fire, too. Only what is seen of him does: the race knows nothing of it.
/// </summary>
internal sealed class StuntLeap : Component
{
    /// <summary>
    /// Seconds, metres, and the same for a share of the first leap's height: over the ground that he is on already, and behind
    /// the line.
    /// </summary>
    private const float Lasting = 0.95f, High = 1.9f, Smaller = 0.8f, Greater = 1.3f;

    /// <summary>Seconds on the ground between two leaps.</summary>
    private const float Rest = 0.3f;

    // Degrees: his nose up, and down again, and his roof to the eye.
    private const float Nose = 16, Lean = 12;

    // Of a leap, the part in which there is fire.
    private const float FireFrom = 0.04f, FireTo = 0.8f;

    // Before the race: degrees, and by how many more now and then; seconds from one time to the next; metres from his middle to
    // his rear wheels.
    private const float Rears = 19, Rocks = 9, Period = 0.7f, ToRear = 1.3f;

    /// <summary>The share of its way back to the ground that his nose goes in a second.</summary>
    private const float Falls = 9;

    public CarType car = null!;
    public ParticleSystem[] flames = [];

    private float _time;
    private float _size;
    private float _reared = 1;
    private bool _races, _suits;

    private float LeapTime => Lasting * MathF.Sqrt(_size);

    /// <param name="suits">The ground that he is on.</param>
    public void Land(bool suits)
    {
        if (suits && !_suits)
            Leap(1);
        _suits = suits;
    }

    protected override void FrameStep()
    {
        if (CarTypeController.Instance is not { } race)
            return;
        if (_races && !race.IsGame && race.ItsVictory && race.CurrentCar == car)
            Leap(Greater);
        _races = race.IsGame;
        if (_suits && _races && _time > LeapTime + Rest)
            Leap(Smaller);
        _time += Time.Delta;
        var part = _size == 0 ? 1 : Maths.Clamp01(_time / LeapTime);
        var up = _size * MathF.Sin(part * MathF.PI);
        if (_races || _size > 0)
            _reared *= 1 - Maths.Clamp01(Falls * Time.Delta);
        var rears = _reared * (Rears + Rocks * MathF.Sin((float)Time.Now / Period * MathF.Tau + car.WorldPosition.Z));
        Transform.LocalPosition = new Vector3(0, up * High + ToRear * MathF.Sin(rears * Maths.ToRadians), 0);
        Transform.LocalRotation = Maths.FromEuler(-Lean * up, 0, rears + Nose * up * MathF.Cos(part * MathF.PI * 0.8f));
        foreach (var flame in flames)
            flame.Emission = _reared > 0.5f || part is > FireFrom and < FireTo;
    }

    private void Leap(float size) => (_time, _size) = (0, size);
}
