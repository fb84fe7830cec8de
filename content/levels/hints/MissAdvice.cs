using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Tells who came too short or too low what to do in the next run. How far to steer helps only who steered for what he has
/// missed: all others are told what lifts them.
/// </summary>
internal sealed class MissAdvice : BoardListener
{
    public Label text = null!;

    protected override void Tell(Board board)
    {
        if (board != Board.resultPage)
            return;
        // Who came by beside the target reads on which side.
        var isShort = !GameManager.win && SceneTarget.Ins.OrNone() is not { MissedBy: { X: not 0, Y: >= 0 } };
        Object.SetActive(isShort);
        if (!isShort)
            return;
        text.LocalizedStringKey =
            CanBuy ? "upgrades_carry"
            : Search.First<RingJump>() is { HasJumped: false } ? "aim_door"
            : MissedMost is [var missed, ..] all ? HowFar(all) ?? missed.advice
            : "speed_lifts";
    }

    /// <summary>The player had the coins for an upgrade and kept them. The same upgrades fly the same way again.</summary>
    private static bool CanBuy =>
        CarParameterManager.Instance is { } upgrades && CoinsManager.Instance?.CoinsValue >= upgrades.GetCurrentMinUpgradePrice();

    private static string? HowFar(AirThrow[] missed)
    {
        var near = missed.Count(static one => one.WasSteeredFor);
        var outside = missed.Count(static one => one.WasPassedOutside);
        return near == 0 ? null : 2 * outside > near ? "move_less" : "move_farther";
    }

    /// <summary>What throws on and was missed, for who did not catch most of what he came by: no upgrade does as much.</summary>
    private static AirThrow[] MissedMost
    {
        get
        {
            var flown = Search.First<FlightWay>()?.FlownTo ?? 0;
            // Of those that hang side by side nobody catches more than one.
            var rows = Search.All<AirThrow>(inactive: true)
                .Where(one => one.Transform.Position.Z < flown)
                .GroupBy(static one => MathF.Round(one.Transform.Position.Z))
                .ToLookup(static row => row.Any(static one => one.HasThrown));
            return rows[true].Count() <= rows[false].Count() ? [.. rows[false].SelectMany(static row => row)] : [];
        }
    }
}
