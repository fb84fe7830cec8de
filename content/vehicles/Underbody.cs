namespace GameContent;

/// <summary>
/// A wreck without one of its wheels comes to lie on what is seen of it. Until it has stopped it needs its lower floor:
/// without a contact the run would not end.
/// </summary>
internal sealed class Underbody : Component
{
    /// <summary>Metres from that floor to the bodywork.</summary>
    public float rise;

    public BoxCollider[] boxes = [];

    /// <summary>As they are seen.</summary>
    public Transform[] wheels = [];

    protected override void OnFirstFrame() => RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += Settle;

    protected override void OnDestroyed() => RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= Settle;

    private void Settle()
    {
        if (Array.TrueForAll(wheels, WholeWinner.IsOn))
            return;
        foreach (var box in boxes)
        {
            box.Center += new Vector3(0, rise / 2, 0);
            box.Size -= new Vector3(0, rise, 0);
        }
    }
}
