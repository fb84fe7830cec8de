namespace Game;

/// <summary>An ornament that swings in the cockpit: more at full throttle, and wildly after a crash.</summary>
public sealed class DashboardWunderZentrikBaum : Component
{
    private const float Cycle = 2;
    private const float CrashSwing = 400;
    private const float SwingAfterCrash = 10;

    /// <summary>Angle of the ornament over two seconds.</summary>
    public Curve rotationAnim = new();

    /// <summary>How strongly the ornament swings while the player holds a finger on the screen.</summary>
    public float inputDownMultiplier = 9;

    /// <summary>How strongly the ornament swings while no finger is on the screen.</summary>
    public float inputUpMultiplier = 2;

    private float _targetMagnitudeMultiplier = 1;
    private float _currentMagnitudeMultiplier = 1;
    private bool _crashed;

    public void EnableCrash()
    {
        _crashed = true;
        _targetMagnitudeMultiplier = CrashSwing;
    }

    protected override void FrameStep()
    {
        var delta = Time.Delta;
        _targetMagnitudeMultiplier =
            _crashed ? Maths.Lerp(_targetMagnitudeMultiplier, SwingAfterCrash, delta)
            : PlayerInput.PointerHeld ? inputDownMultiplier
            : inputUpMultiplier;
        _currentMagnitudeMultiplier = Maths.Lerp(_currentMagnitudeMultiplier, _targetMagnitudeMultiplier, delta * 4);
        var angle = rotationAnim.At((float)(Time.Now % Cycle)) * _currentMagnitudeMultiplier;
        Transform.Rotation = Maths.Lerp(Transform.Rotation, Maths.FromEuler(0, 0, angle), delta * 8);
    }
}
