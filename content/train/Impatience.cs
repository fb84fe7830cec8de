namespace GameContent;

/// <summary>While a board lets time stand still, the locomotive bobs up and down: it wants to go.</summary>
internal sealed class Impatience : Component
{
    private const float Stretch = 0.035f;
    private const float Pace = 9;

    protected override void LateStep()
    {
        var high = Time.Scale > 0 ? 0 : Stretch * (float)Math.Sin(Pace * Time.RealNow);
        Transform.LocalScale = new Vector3(1 - high / 2, 1 + high, 1);
    }
}
