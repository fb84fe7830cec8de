namespace Game;

/// <summary>Adapts an object to the selected vehicle: changes the object's position and size, and shows or hides other objects.</summary>
public sealed class CustomCarAction : Component
{
    public sealed class TransformAction
    {
        public List<string> triggerOnCarNames = [];
        public Vector3 customLocPos;

        /// <summary>Local rotation of the object for the vehicles that this entry names, in degrees.</summary>
        public Vector3 customLocRot;

        public Vector3 customLocScale = Vector3.One;
    }

    public sealed class ObjectAction
    {
        /// <summary>Whether to use this entry when no other entry names the vehicle.</summary>
        public bool itsDefault;

        public List<string> triggerOnCarNames = [];
        public SceneObject?[] enableObjects = [];
        public SceneObject?[] disableObjects = [];
    }

    public TransformAction[] customActions = [];
    public ObjectAction[] customObjectActions = [];

    private Vector3 defLocPos;
    private Vector3 defLocRot;
    private Vector3 defLocScale;

    protected override void OnFirstFrame()
    {
        defLocPos = Transform.LocalPosition;
        defLocRot = Transform.LocalEuler;
        defLocScale = Transform.LocalScale;
        NewCarCounterManager.SelectedCarEvent += SelectedCar;
        if (NewCarCounterManager.Instance?.SelectedCarSettings is { } car)
            SelectedCar(car);
    }

    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= SelectedCar;

    public void SelectedCar(CarSettings car)
    {
        var action = Array.Find(customObjectActions, a => a.triggerOnCarNames.Contains(car.name))
            ?? Array.Find(customObjectActions, static a => a.itsDefault);
        action?.enableObjects.SetActive(true);
        action?.disableObjects.SetActive(false);

        var place = Array.Find(customActions, a => a.triggerOnCarNames.Contains(car.name));
        Transform.LocalPosition = place?.customLocPos ?? defLocPos;
        Transform.LocalEuler = place?.customLocRot ?? defLocRot;
        Transform.LocalScale = place?.customLocScale ?? defLocScale;
    }
}
