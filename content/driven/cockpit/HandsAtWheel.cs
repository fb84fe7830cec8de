namespace GameContent;

/// <summary>Turns a steering wheel, and the hands that hold it, as fast as its vehicle goes aside.</summary>
internal sealed class HandsAtWheel : Component
{
    // Degrees for each metre a second, and in all.
    private const float BySpeed = 6;
    private const float Most = 70;

    private const float Rate = 9;

    private float _turn;

    // After the wheel's own turn, which only tells left from right.
    protected override void LateStep()
    {
        var aside = NewCarCounterManager.Instance?.CarScript?.Rigid.Velocity.X ?? 0;
        _turn = Maths.Lerp(_turn, Maths.Clamp(-aside * BySpeed, -Most, Most), Rate * Time.Delta);
        Transform.LocalRotation = Maths.FromEuler(0, 0, _turn);
    }
}
