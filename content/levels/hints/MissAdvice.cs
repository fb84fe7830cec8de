using Palvane.Localization;

namespace GameContent;

/// <summary>
/// After a run that ended too short or too low, tells the player what to do better. Players who tried to steer for what they
/// missed learn how far to steer; all others learn what would lift them.
/// </summary>
internal sealed class MissAdvice : BoardListener
{
    public Label text = null!;

    protected override void Tell(Board board)
    {
        if (board != Board.resultPage)
            return;
        // Players who passed beside the target get another message, which names the side.
        var isShort = !GameManager.win && SceneTarget.Ins.OrNone() is not { MissedBy: { X: not 0, Y: >= 0 } };
        Object.SetActive(isShort);
        if (!isShort)
            return;
        text.LocalizedStringKey =
            CanBuy ? "upgrades_carry"
            : Search.First<RingJump>() is { HasJumped: false } ? "aim_door"
            : MissedThrows is [var missed, ..] all ? SteeringAdvice(all) ?? missed.advice
            : "speed_lifts";
    }

    /// <summary>
    /// Whether the player has enough coins for an upgrade. Without one, the next flight would be just as short.
    /// </summary>
    private static bool CanBuy =>
        CarParameterManager.Instance is { } upgrades && CoinsManager.Instance?.CoinsValue >= upgrades.GetCurrentMinUpgradePrice();

    private static string? SteeringAdvice(AirThrow[] missed)
    {
        var near = missed.Count(static one => one.WasSteeredFor);
        var outside = missed.Count(static one => one.WasPassedOutside);
        return near == 0 ? null : 2 * outside > near ? "move_less" : "move_farther";
    }

    /// <summary>
    /// The missed things that would have thrown the vehicle farther, which helps more than any upgrade. Empty if the player
    /// caught most of them.
    /// </summary>
    private static AirThrow[] MissedThrows
    {
        get
        {
            var flown = Search.First<FlightStops>()?.FlownTo ?? 0;
            // Things side by side count as one row, because a vehicle can catch only one of them.
            var rows = Search.All<AirThrow>(inactive: true)
                .Where(one => one.Transform.Position.Z < flown)
                .GroupBy(static one => MathF.Round(one.Transform.Position.Z))
                .ToLookup(static row => row.Any(static one => one.HasThrown));
            return rows[true].Count() <= rows[false].Count() ? [.. rows[false].SelectMany(static row => row)] : [];
        }
    }
}
