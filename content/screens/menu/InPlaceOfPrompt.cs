namespace GameContent;

/// <summary>Hides the text that tells players how to start a run while this object is shown in the same place.</summary>
internal sealed class InPlaceOfPrompt : Component
{
    private Transform? _prompt;
    private bool _isSeen;

    protected override void OnFirstFrame() => _prompt = Search.First<RoomForUpgrades>()?.prompt.Transform;

    protected override void FrameStep()
    {
        var isSeen = Transform.LocalScale.X > 0;
        if (isSeen == _isSeen || _prompt.OrNone() is not { } prompt)
            return;
        _isSeen = isSeen;
        foreach (var line in prompt.Children)
            line.Object.SetActive(!isSeen);
    }
}
