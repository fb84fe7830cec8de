namespace GameContent;

/// <summary>An empty vehicle for the fighters. The game always loads a vehicle, so this one removes itself at once.</summary>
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
