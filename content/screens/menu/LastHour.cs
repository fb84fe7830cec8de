namespace GameContent;

/// <summary>Shows the time until the next vehicle only when less than an hour is left.</summary>
internal sealed class LastHour : Component
{
    private const int SecondsInHour = 3600;

    public SceneObject shown = null!;

    protected override void OnCreated() => NewCarCounterManager.TimerStartEvent += Tick;

    protected override void OnDestroyed() => NewCarCounterManager.TimerStartEvent -= Tick;

    protected override void OnFirstFrame() => Show(NewCarCounterManager.Instance!.GetSecondsToNextCarUnlock());

    private void Tick(CarSettings car, int left) => Show(left);

    private void Show(int left) => shown.SetActive(left < SecondsInHour);
}
