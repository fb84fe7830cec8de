namespace GameContent;

/// <summary>
/// Turns a thrown character head over heels. A random tumble would change where he lands, which only the weapon should
/// decide.
/// </summary>
internal sealed class Somersault : Component
{
    private static readonly Vector3 Turn = new(5, 0, 0);

    protected override void OnFirstFrame() => Get<RearWheelDrive>()!.ragdollController!.SetCustomAddTorque(Turn, Turn);
}
