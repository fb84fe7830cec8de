namespace GameContent;

/// <summary>
/// Before its run a car stands aslant, so that one sees its flank and its wheels, and trembles with its engine. It is only seen
/// so, and swings straight as it sets out.
/// </summary>
internal sealed class StartingPose : Component
{
    /// <summary>Degrees to the left for a long vehicle, which would hide the target and leave the picture.</summary>
    public const float Slightly = 8;

    /// <summary>The same where the target stands higher than its roof.</summary>
    public const float Half = 17;

    /// <summary>The same to the right, where the target stands.</summary>
    public const float Toward = 30;

    /// <summary>Of that, by which the front wheels are turned back to the way that it is to take.</summary>
    private const float Against = 1.2f;

    /// <summary>Degrees to the left: the eye is there.</summary>
    public float aslant = 25;

    /// <summary>Degrees by which it rears up on its rear wheels, with fire in its pipes: it can hardly wait.</summary>
    public float rears;

    /// <summary>Metres from its middle to the wheels that it stands on then.</summary>
    public float toAxle = 1.35f;

    /// <summary>Metres up and ahead by which who waits in it stands on its roof: in a cage of tubes nobody would see him.</summary>
    public Vector2 onRoof;

    /// <summary>With all that it carries, which does not hang on what the finger turns.</summary>
    public bool isWhole;

    private RearWheelDrive _vehicle = null!;
    private RearingUp _start;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void LateStep()
    {
        // Others are on show somewhere.
        if (
            _vehicle.inputRotationTrans.OrNone() is not { } seen
            || !isWhole && ReferenceEquals(seen, Transform)
            || !ReferenceEquals(NewCarCounterManager.Instance?.CarScript, _vehicle)
        )
            return;
        if (rears > 0 && _start.IsWaiting)
            PipeFire.Feed(_vehicle);
        _start.Step();
        if (_start.IsOver)
        {
            Enabled = false;
            return;
        }
        var turn = -aslant * _start.Part;
        var up = _start.Up(rears);
        var lift = new Vector3(0, MathF.Sin(up * Maths.ToRadians) * toAxle, 0);
        seen.ShowAt(seen.LocalPosition + lift, Maths.FromEuler(-up, turn, _start.Tremble) * seen.LocalRotation);
        if (onRoof != default && _vehicle.ragdollController.OrNone()?.anim.OrNone() is { Transform: var driver })
            driver.ShowAt(driver.LocalPosition + new Vector3(0, onRoof.X, onRoof.Y) * _start.Part, driver.LocalRotation);
        _vehicle.ShowSteered(-Against * turn);
    }
}
