namespace GameContent;

/// <summary>Right before the line hands show all vehicles that one may still switch to.</summary>
internal sealed class SpurtHint : Component
{
    public CarTypeButton type = null!;
    public SceneObject hand = null!;

    protected override void OnCreated() => hand.SetActive(false);

    protected override void FrameStep() => hand.SetActive(LastSpurt.IsNow && CarTypeController.Instance!.CurrentCarType != type.carTypeEnum);
}
