namespace GameContent;

/// <summary>Shows how a car is dented: the dents grow to three times their usual depth and shrink again.</summary>
internal sealed class Crushing : Component
{
    public SkinnedMeshRenderer? body;

    protected override void FrameStep()
    {
        if (body.OrNone() is not { } skin)
            return;
        var weight = 150 - 150 * MathF.Cos((float)Time.Now * 0.9f);
        skin.SetWeight(0, weight);
        skin.SetWeight(3, weight * 0.5f);
    }
}
