namespace GameContent;

/// <summary>The target's prize stands out among the points of all that is hit with it.</summary>
internal sealed class LargeWhenMuch : Component
{
    private const float Large = 2.1f;

    /// <summary>Of a crate, at most, before the upgrades multiply it.</summary>
    private const float Usual = 36;

    public UiText text = null!;

    protected override void FrameStep()
    {
        // A sign and the digits, from 1,000 on with a comma.
        var usual = Usual * (GameManager.CoinsMultiplier + 1);
        var length = usual < 100 ? 3 : usual < 1000 ? 4 : 6;
        text.Transform.LocalScale = new Vector3(text.Text.Length > length ? Large : 1);
    }
}
