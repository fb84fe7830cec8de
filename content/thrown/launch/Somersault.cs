namespace GameContent;

/// <summary>Turns a thrown character head over heels at a fixed speed. A random spin would change where he lands.</summary>
internal sealed class Somersault : Component
{
    private static readonly Vector3 Turn = new(5, 0, 0);

    protected override void OnFirstFrame() => Get<RearWheelDrive>()!.ragdollController!.SetCustomAddTorque(Turn, Turn);
}
