using Palvane.Localization;

namespace GameContent;

/// <summary>
/// After a run that was lost, tells players what would have helped most in this run. Players who steered but missed the rings learn how
/// to catch them. Players who caught most rings learn to buy upgrades, and so do players who flew straight if they can pay for one. Players
/// who passed beside the target learn that it is dark as long as they are going to miss it.
/// </summary>
internal sealed class MissAdvice : BoardListener
{
    /// <summary>
    /// Players who have more than this share of their boost left have lifted the finger too early, unless they are still holding it down.
    /// Their next flight will be much longer if they hold on.
    /// </summary>
    private const float MaxBoostLeft = 0.5f;

    public Label text = null!;

    protected override void Tell(Board board)
    {
        if (board != Board.resultPage)
            return;
        var miss = SceneTarget.Ins.OrNone()?.MissedBy ?? default;
        // Players who passed above the target have flown far enough. Another message tells them how high they were.
        var isTold = !GameManager.win && (miss.X != 0 || miss.Y <= 0);
        Object.SetActive(isTold);
        if (!isTold)
            return;
        var missed = MissedThrows;
        text.LocalizedStringKey =
            miss.X != 0 && !MissReason.HasLandedShort ? SidewaysAdvice
            : Search.First<HangingBridge>() is { WasMissed: true } ? "move_less"
            : HasLetGo ? "hold_longer"
            : Search.First<RingJump>() is { HasJumped: false } ? "aim_door"
            : SteeringAdvice(missed) is { } steering ? steering
            : !HasPassedTarget && (HasCaughtMost(missed) || CanBuy && missed.All(static one => one.WasPassedStraight)) ? "upgrades_carry"
            : missed is [var first, ..] ? first.advice
            : "speed_lifts";
    }

    /// <summary>
    /// The advice for players who passed beside the target. Moving targets get dark only in the last second, too late to steer by it.
    /// </summary>
    private static string SidewaysAdvice => SceneTarget.Ins!.Get<Swaying>() is null ? "bright_target" : "aim_moving";

    private static bool HasLetGo =>
        RearWheelDrive.AvailableBoostTimeNormalized > MaxBoostLeft && !PlayerInput.AnyHeld
        || SceneTarget.Ins.OrNone()?.Get<MissWatch>() is { HasJumpedSlowly: true };

    private static bool HasCaughtMost(AirThrow[] missed) =>
        missed is [] && Search.All<AirThrow>(inactive: true).Exists(static one => one.HasThrown);

    private static bool CanBuy =>
        CarParameterManager.Instance is { } upgrades && CoinsManager.Instance?.CoinsValue >= upgrades.GetCurrentMinUpgradePrice();

    /// <summary>Whether the vehicle has flown past the target, below it. Such a player doesn't have to fly farther.</summary>
    private static bool HasPassedTarget => FlownTo > SceneTarget.Ins.OrNone()?.Transform.Position.Z;

    private static float FlownTo => SceneTarget.Ins.OrNone()?.Get<MissWatch>()?.FlownTo ?? 0;

    private static string? SteeringAdvice(AirThrow[] missed)
    {
        var near = missed.Count(static one => one.WasSteeredFor);
        var outside = missed.Count(static one => one.WasPassedOutside);
        return near == 0 ? null : 2 * outside > near ? "move_less" : "move_farther";
    }

    /// <summary>
    /// The rings that the player missed. Each would have made the vehicle fly farther, which helps more than any upgrade. Empty if the
    /// player caught most of them.
    /// </summary>
    private static AirThrow[] MissedThrows
    {
        get
        {
            var flown = FlownTo;
            // Rings side by side count as one, because a vehicle can catch only one of them.
            var rows = Search.All<AirThrow>(inactive: true)
                // Vehicles come through the rings on the ramp without being steered.
                .Where(one => one.Transform.Position.Z < flown && one is not { isForJump: true, HasThrown: true })
                .GroupBy(static one => MathF.Round(one.Transform.Position.Z))
                .ToLookup(static row => row.Any(static one => one.HasThrown));
            return rows[true].Count() <= rows[false].Count() ? [.. rows[false].SelectMany(static row => row)] : [];
        }
    }
}
