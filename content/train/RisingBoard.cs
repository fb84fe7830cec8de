namespace GameContent;

/// <summary>
/// The board of a station stands up for a train that comes there: from afar it would be a second one beside that of another
/// station.
/// </summary>
internal sealed class RisingBoard : Component
{
    // Metres from the eye where it begins to rise, and where it stands.
    private const float From = 42;
    private const float To = 30;

    private float _shown = 1;

    protected override void LateStep()
    {
        if (Camera.Main is not { } eye)
            return;
        var shown = Maths.InverseLerp(From, To, Vector3.Distance(eye.Transform.Position, Transform.Position));
        if (shown == _shown)
            return;
        _shown = shown;
        Transform.LocalScale = new Vector3(Math.Max(Maths.Soften(shown), 0.001f));
    }
}
