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
        var key = KeyOf(miss) ?? (EditionSet.Thrown.HasCurrent && miss.Y > 0 ? "way_above" : null);
        left.Object.SetActive(key is null);
        reason.Object.SetActive(key is not null);
        if (key is null)
            return;
        reason.LocalizedStringKey = key;
        SetTextParameter.SetValueTxt(reason, MetresOf(miss));
    }

    public static string? KeyOf(Vector2 miss) => miss switch
    {
        { Y: < 0 } => "way_below",
        { X: < 0 } => "way_leftward",
        { X: > 0 } => "way_rightward",
        _ => null,
    };

    public static int MetresOf(Vector2 miss) => (int)MathF.Ceiling(Math.Max(Math.Abs(miss.X), Math.Abs(miss.Y)));
}
