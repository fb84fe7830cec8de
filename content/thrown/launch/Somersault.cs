namespace GameContent;

/// <summary>Who is thrown turns head over heels in place of a random tumble: where he lands is up to the weapon alone.</summary>
internal sealed class Somersault : Component
{
    private static readonly Vector3 Turn = new(5, 0, 0);

    protected override void OnFirstFrame() => Get<RearWheelDrive>()!.ragdollController!.SetCustomAddTorque(Turn, Turn);
}
