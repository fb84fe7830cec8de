namespace Game;

/// <summary>The balls that a character can kick. Buttons on the play menu select one, which then flies instead of the character.</summary>
public sealed class BallSelection : Component
{
    // These fields are static, so that the selected ball stays selected in the next attempts on the same level.
    private static int currentIndex;
    private static int lastLevelIndex;

    public List<BallController> balls = [];

    private RagdollController? ragdollController;

    protected override void OnCreated()
    {
        PreGameplayBoard.OnButtonDownEvent += StartWithBall;
        PreGameplayBoard.OnButtonUnlockEvent += SelectBall;
    }

    protected override void OnFirstFrame()
    {
        if (Above<SelectedCharacterController>() is null)
            Initialize();
    }

    protected override void OnDestroyed()
    {
        PreGameplayBoard.OnButtonDownEvent -= StartWithBall;
        PreGameplayBoard.OnButtonUnlockEvent -= SelectBall;
    }

    public void Initialize()
    {
        ragdollController = Above<RagdollController>() ?? RagdollController.Ins;
        ragdollController.OrNone()?.ragdollObject = Object;
        if (lastLevelIndex != LevelSelectController.CurrentLevelIndex)
            currentIndex = 0;
        lastLevelIndex = LevelSelectController.CurrentLevelIndex;
        SelectBall(currentIndex);
    }

    public void SelectBall(int index)
    {
        if ((uint)index >= balls.Count)
            return;
        currentIndex = index;
        for (var i = 0; i < balls.Count; i++)
            balls[i].Object.SetActive(i == index);
        var ball = balls[index];
        ragdollController.OrNone()?.ragdollMainRigid = ball.Rigid;
        ball.Watch(ball.startCameraTarget.OrNone() ?? ball.Rigid?.Transform);
        ball.Initialize();
    }

    private void StartWithBall(int index)
    {
        lastLevelIndex = LevelSelectController.CurrentLevelIndex;
        SelectBall(index);
        if ((uint)index < balls.Count)
            balls[index].OnStartGame();
    }
}
