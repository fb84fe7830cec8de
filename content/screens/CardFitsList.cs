namespace GameContent;

/// <summary>Makes a card shorter if the list on the card doesn't need the full height.</summary>
internal sealed class CardFitsList : Component
{
    public ScrollView list = null!;

    private float _fullHeight;

    protected override void OnCreated() => _fullHeight = Object.Rect.Height;

    protected override void FrameStep() =>
        Object.Rect.SetSize(Axis.Vertical, _fullHeight - Math.Max(list.Object.Rect.Height - list.Content!.Height, 0));
}
