namespace GameContent;

/// <summary>Words in the scene are for who aims: near a car that flies by they would fill the picture.</summary>
internal sealed class BetweenShots : Component
{
    public SceneObject words = null!;

    protected override void LateStep() => words.SetActive(SlingshotController.Instance?.CurrentCar is not { afterJump: true } && LiveOpsManager.Instance is not { win: true });
}
