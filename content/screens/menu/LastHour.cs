namespace GameContent;

/// <summary>Shows how long it takes until the next vehicle comes once it is worth waiting for.</summary>
internal sealed class LastHour : Component
{
    private const int Seconds = 3600;

    public SceneObject shown = null!;

    protected override void OnCreated() => NewCarCounterManager.TimerStartEvent += Tick;

    protected override void OnDestroyed() => NewCarCounterManager.TimerStartEvent -= Tick;

    protected override void OnFirstFrame() => Show(NewCarCounterManager.Instance!.GetSecondsToNextCarUnlock());

    private void Tick(CarSettings car, int left) => Show(left);

    private void Show(int left) => shown.SetActive(left < Seconds);
}
