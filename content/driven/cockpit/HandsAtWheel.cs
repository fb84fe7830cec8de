namespace GameContent;

/// <summary>Turns the steering wheel and the hands on it. The faster the vehicle moves sideways, the farther they turn.</summary>
internal sealed class HandsAtWheel : Component
{
    /// <summary>Angle of the steering wheel in degrees, for each metre per second of sideways speed.</summary>
    private const float AnglePerSpeed = 6;

    /// <summary>Largest angle of the steering wheel, in degrees.</summary>
    private const float LargestAngle = 70;

    /// <summary>How fast the steering wheel follows the vehicle's sideways speed, per second.</summary>
    private const float FollowRate = 9;

    private float _turn;

    // Turns the steering wheel after the dashboard has turned it. The dashboard knows only three positions: fully left, fully right and
    // the middle.
    protected override void LateStep()
    {
        var sideSpeed = NewCarCounterManager.Instance?.CarScript?.Rigid.Velocity.X ?? 0;
        _turn = Maths.Lerp(_turn, Maths.Clamp(-sideSpeed * AnglePerSpeed, -LargestAngle, LargestAngle), FollowRate * Time.Delta);
        Transform.LocalRotation = Maths.FromEuler(0, 0, _turn);
    }
}
