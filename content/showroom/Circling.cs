namespace GameContent;

/// <summary>Turns the object and its children around once every ten seconds, and moves them up and down a little.</summary>
internal sealed class Circling : Component
{
    protected override void FrameStep()
    {
        Transform.LocalEuler = new Vector3(0, (float)(Time.Now * 36 % 360), 0);
        Transform.LocalPosition = Transform.LocalPosition with { Y = 26 + 5 * MathF.Sin((float)Time.Now * 0.63f) };
    }
}
