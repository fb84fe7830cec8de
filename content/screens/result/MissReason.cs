using Palvane.Localization;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// If the vehicle flew far enough but missed the target, shows on which side it missed, in place of the remaining distance.
/// </summary>
internal sealed class MissReason : BoardListener
{
    /// <summary>
    /// In the main game, a vehicle that ends farther than this in front of the target, in metres, didn't fly far enough. The player then
    /// sees the remaining distance, not how low the vehicle was.
    /// </summary>
    private const float TooLowWithin = 10;

    public UiText left = null!;
    public Label reason = null!;

    protected override void Tell(Board board)
    {
        if (board != Board.resultPage)
            return;
        var miss = GameManager.win ? default : SceneTarget.Ins.OrNone()?.MissedBy ?? default;
        // Don't say by how much a vehicle was too high. It flew over the target, and the distance display shows how far it got.
        var isTold =
            miss != default
            && (miss is not { X: 0, Y: > 0 } || EditionSet.Thrown.HasCurrent)
            && !(miss.Y < 0 && IsTooShort)
            && !(miss.X != 0 && HasLandedShort);
        left.Object.SetActive(!isTold);
        reason.Object.SetActive(isTold);
        if (!isTold)
            return;
        reason.LocalizedStringKey = KeyOf(miss);
        SetTextParameter.SetValueTxt(reason, MetresOf(miss));
    }

    private static bool IsTooShort =>
        Levels.IsProduct && SceneTarget.Ins!.Transform.Position.Z - RearWheelDrive.WorldPos.Z > TooLowWithin;

    /// <summary>
    /// Whether a vehicle of the main game has landed far in front of the target. It may still slide past the target, but on which side is a
    /// matter of chance, not of steering.
    /// </summary>
    public static bool HasLandedShort =>
        Levels.IsProduct
        && SceneTarget.Ins!.Get<MissWatch>() is { FlownTo: var flown } watch
        && watch.Transform.Position.Z - flown > TooLowWithin;

    /// <summary>The key of the text that names the side of the target, as the player sees it.</summary>
    public static string KeyOf(Vector2 miss) => miss switch
    {
        { Y: < 0 } => "way_below",
        { X: 0 } => "way_above",
        { X: var side } => side < 0 != CameraMirrorController.CameraMirrorVerticalEnabled ? "way_leftward" : "way_rightward",
    };

    public static int MetresOf(Vector2 miss) => (int)MathF.Ceiling(Math.Max(Math.Abs(miss.X), Math.Abs(miss.Y)));
}
