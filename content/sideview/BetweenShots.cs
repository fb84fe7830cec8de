namespace GameContent;

/// <summary>What stands over the slingshot is for who draws it: near a car that flies by it would fill the picture.</summary>
internal sealed class BetweenShots : Component
{
    public SceneObject words = null!;

    protected override void LateStep() => words.SetActive(SlingshotController.Instance?.CurrentCar is not { afterJump: true });
}
