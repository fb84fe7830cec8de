namespace GameContent;

/// <summary>Makes a card shorter if its list doesn't fill it.</summary>
internal sealed class CardFitsList : Component
{
    public ScrollView list = null!;

    private float _fullHeight;

    protected override void OnCreated() => _fullHeight = Object.Rect.Height;

    protected override void FrameStep() =>
        Object.Rect.SetSize(Axis.Vertical, _fullHeight - Math.Max(list.Object.Rect.Height - list.Content!.Height, 0));
}
