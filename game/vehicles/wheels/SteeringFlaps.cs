namespace Game;

/// <summary>A flap that tilts with the steering.</summary>
public sealed class SteeringFlaps : Component
{
    /// <summary>Angle of the flap in degrees when steering fully to the left. To the right it tilts the other way.</summary>
    public float maxAngleXWhenTurnLeft = 75;

    private RearWheelDrive? _vehicle;
    private Quaternion _left;
    private Quaternion _right;

    protected override void OnCreated()
    {
        _vehicle = Above<RearWheelDrive>();
        var rest = Transform.LocalRotation;
        _left = rest * Maths.FromEuler(-maxAngleXWhenTurnLeft, 0, 0);
        _right = rest * Maths.FromEuler(maxAngleXWhenTurnLeft, 0, 0);
    }

    protected override void FrameStep()
    {
        if (_vehicle != null)
            Transform.LocalRotation = Maths.Slerp(_left, _right, _vehicle.targetInputRotationNorm);
    }
}
