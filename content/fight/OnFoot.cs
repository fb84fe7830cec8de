namespace GameContent;

/// <summary>A roster always brings a vehicle. Fighters come on foot, so theirs takes its leave as soon as it is there.</summary>
internal sealed class OnFoot : Component
{
    public static void Build(SceneBuilder s)
    {
        var root = s.Object("OnFoot");
        root.Add<Body>().Kinematic = true;
        root.Add<RearWheelDrive>();
        root.Add<OnFoot>();
    }

    protected override void OnCreated() => NewCarCounterManager.SelectedCarEvent += HandleSelected;

    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= HandleSelected;

    private void HandleSelected(CarSettings car) => Destroy(Get<RearWheelDrive>());
}
