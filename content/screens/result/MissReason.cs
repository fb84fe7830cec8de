using Palvane.Localization;
using Utils.Localizations;

namespace GameContent;

/// <summary>Who came as far as the target reads on which side he missed it, in place of the metres that were left.</summary>
internal sealed class MissReason : WithBoard
{
    public UiText left = null!;
    public Label reason = null!;

    protected override void Tell(Board board)
    {
        if (board != Board.resultPage)
            return;
        var miss = GameManager.win ? default : SceneTarget.Ins.OrNone()?.MissedBy ?? default;
        // On a road, whoever was too high reads how far past it he is.
        var isTold = miss != default && (miss is not { X: 0, Y: > 0 } || EditionSet.Thrown.HasCurrent);
        left.Object.SetActive(!isTold);
        reason.Object.SetActive(isTold);
        if (!isTold)
            return;
        reason.LocalizedStringKey = KeyOf(miss);
        SetTextParameter.SetValueTxt(reason, MetresOf(miss));
    }

    public static string KeyOf(Vector2 miss) => miss switch
    {
        { Y: < 0 } => "way_below",
        { X: < 0 } => "way_leftward",
        { X: > 0 } => "way_rightward",
        _ => "way_above",
    };

    public static int MetresOf(Vector2 miss) => (int)MathF.Ceiling(Math.Max(Math.Abs(miss.X), Math.Abs(miss.Y)));
}
