namespace Game;

/// <summary>A gear lever that changes gear when the displayed speed passes the top speed of the current gear.</summary>
public sealed class GearboxPanel : Component
{
    private const float Reached = 0.05f;
    private const int GearSounds = 6;

    public enum MoveState
    {
        moveVertical0 = 0,
        moveHorizontal1 = 1,
        moveVertical1 = 2,
    }

    /// <summary>Position of the lever in each gear.</summary>
    public Vector2[] gearsPos = [];

    /// <summary>Top speed of each gear in ascending order, in the speedometer's unit.</summary>
    public float[] gearsMaxSpeed = [];
    public Transform? handle;

    /// <summary>How fast the lever moves, in units of the panel per second.</summary>
    public float lerpSpeed = 8;

    private Vector2 _targetPos;
    private float _zeroPosY;
    private int _currentGear = -1;
    private MoveState _moveState;

    protected override void OnCreated()
    {
        if (handle != null)
        {
            _targetPos = new Vector2(handle.LocalPosition.X, handle.LocalPosition.Y);
            _zeroPosY = _targetPos.Y;
        }
        Enabled = false;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
    }

    protected override void OnDestroyed()
    {
        Enabled = false;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
    }

    public void HandleGameplayStart() => Enabled = true;

    public int GetGearIndex(float speed)
    {
        for (var i = 0; i < gearsMaxSpeed.Length; i++)
            if (gearsMaxSpeed[i] >= speed)
                return i;
        return gearsMaxSpeed.Length - 1;
    }

    protected override void FrameStep()
    {
        if (handle == null || Speedometer.Instance is not { } speedometer)
            return;
        var gear = GetGearIndex(speedometer.currentSpeed);
        if (gear < 0)
            return;
        if (gear != _currentGear)
        {
            _currentGear = gear;
            _moveState = MoveState.moveVertical0;
            if (gear < GearSounds)
                SfxManager.Instance?.PlaySound(ClipType.gear1 + gear);
        }
        MoveHandle(handle, gearsPos[gear]);
    }

    /// <summary>Moves the gear lever as in a real car: out of its gear, sideways, and into the new gear.</summary>
    private void MoveHandle(Transform lever, Vector2 gear)
    {
        var at = lever.LocalPosition;
        if (_moveState == MoveState.moveVertical0)
        {
            _targetPos.Y = _zeroPosY;
            if (Math.Abs(at.Y - _zeroPosY) <= Reached)
                _moveState = MoveState.moveHorizontal1;
        }
        if (_moveState == MoveState.moveHorizontal1)
        {
            _targetPos.X = gear.X;
            if (Math.Abs(at.X - gear.X) <= Reached)
                _moveState = MoveState.moveVertical1;
        }
        if (_moveState == MoveState.moveVertical1)
            _targetPos = gear;
        lever.LocalPosition = Maths.MoveTowards(at with { Z = 0 }, new Vector3(_targetPos, 0), lerpSpeed * Time.Delta);
    }
}
