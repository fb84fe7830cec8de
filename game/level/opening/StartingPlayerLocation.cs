namespace Game;

/// <summary>
/// Sets where the vehicle starts in a level. The vehicle is a child of this object while the level is loaded, and is detached
/// before the level is unloaded.
/// </summary>
public sealed class StartingPlayerLocation : Component
{
    private static StartingPlayerLocation? _instance;

    private Transform? _player;
    private Transform? _defParent;
    private Vector3 _defPos;
    private Quaternion _defRot;

    public static StartingPlayerLocation? Instance => SceneSingleton.Find(ref _instance);

    protected override void OnCreated()
    {
        _instance = this;
        NewCarCounterManager.Instance?.WaitAt(Transform);
        LevelSelectController.LevelLoadedEvent += LevelLoaded;
        LevelSelectController.LevelUnloadingEvent += LevelUnloading;
        Scenes.Unloading += SceneUnloading;
    }

    protected override void OnDestroyed()
    {
        LevelSelectController.LevelLoadedEvent -= LevelLoaded;
        LevelSelectController.LevelUnloadingEvent -= LevelUnloading;
        Scenes.Unloading -= SceneUnloading;
    }

    private void LevelLoaded(string levelName, bool success, SceneObject[]? rootObjects)
    {
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle && vehicle.Transform.Parent != Transform)
            SetPlayerTransform(vehicle.Transform);
    }

    private void LevelUnloading(string levelName) => GiveBack();

    // Detach the vehicle from this object before the level's scene is unloaded. Otherwise the vehicle would be unloaded with it.
    private void SceneUnloading(Scene scene)
    {
        if (scene == Object.Scene)
            GiveBack();
    }

    public void SetPlayerTransform(Transform player)
    {
        _defParent = player.Parent;
        _defPos = player.LocalPosition;
        _defRot = player.LocalRotation;
        _player = player;
        player.SetParent(Transform, keepWorld: false);
        player.LocalPosition = Vector3.Zero;
        player.LocalRotation = Quaternion.Identity;
    }

    private void GiveBack()
    {
        if (_player == null || _defParent == null)
            return;
        _player.SetParent(_defParent, keepWorld: false);
        _player.LocalPosition = _defPos;
        _player.LocalRotation = _defRot;
        _player = null;
    }
}
