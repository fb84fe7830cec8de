namespace Stage;

/// <summary>
/// Base class for the behaviour of scene objects. Derived classes override the methods that they need, for example <see cref="OnCreated"/>.
/// </summary>
public abstract class Component : EngineObject
{
    internal SceneObject Owner = null!;
    internal readonly ComponentType TypeInfo;
    internal long Serial;
    internal bool Created;
    internal bool Begun;
    internal bool OwesDisabled;
    internal Steps Listed;
    internal int RunningSince;
    internal int RoutineCount;

    private bool _enabled = true;

    protected Component() => TypeInfo = ComponentType.Of(GetType());

    public SceneObject Object => Owner;

    public Transform Transform => Owner.Transform;

    /// <summary>The transform of an interface element. Throws on other objects.</summary>
    public RectTransform Rect => (RectTransform)Owner.Transform;

    public override string Name
    {
        get => Owner is null ? "" : Owner.Name;
        set => Owner.Name = value;
    }

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (Owner is null || Gone)
                return;
            if (value)
                Lifecycle.Wake(this);
            else if (Running)
                Lifecycle.Rest(this);
        }
    }

    /// <summary>Whether the component is on, and its object and all parents are active.</summary>
    public bool Running { get; internal set; }

    public T? Get<T>() where T : class => Owner.Get<T>();

    public List<T> All<T>() where T : class => Owner.All<T>();

    public T? Above<T>(bool inactive = true) where T : class => Owner.Above<T>(inactive);

    public T? Below<T>(bool inactive = false) where T : class => Owner.Below<T>(inactive);

    public List<T> AllBelow<T>(bool inactive = false) where T : class => Owner.AllBelow<T>(inactive);

    /// <summary>Starts a routine and runs it up to its first wait. Returns null on an inactive object.</summary>
    public Routine? StartRoutine(IEnumerator body, string? name = null) => Routines.Start(this, body, name);

    public void StopRoutine(Routine? routine)
    {
        if (routine is not null)
            Routines.Stop(routine);
    }

    public void StopRoutine(IEnumerator? body)
    {
        if (body is not null)
            Routines.Stop(this, body);
    }

    public void StopRoutines(string name) => Routines.Stop(this, name);

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Calls a method once after the given game time, even if the object is inactive by then.</summary>
    public void CallLater(Action operation, double seconds) => DelayedCalls.Add(this, operation, seconds);

    /// <summary>Cancels all pending calls of this method. Pass the method group, not a lambda.</summary>
    public void CancelCall(Action operation) => DelayedCalls.Cancel(this, operation);

    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    protected virtual void OnFirstFrame()
    {
    }

    protected virtual IEnumerator? FirstFrameRoutine() => null;

    protected virtual void PhysicsStep()
    {
    }

    protected virtual void FrameStep()
    {
    }

    protected virtual void LateStep()
    {
    }

    /// <summary>Called once per frame. Components that use <see cref="ScreenButtons"/> draw them here.</summary>
    protected virtual void ScreenPass()
    {
    }

    protected virtual void OnPause(bool paused)
    {
    }

    protected virtual void OnFocus(bool focused)
    {
    }

    protected virtual void OnQuit()
    {
    }

    protected virtual void TriggerBegan(Collider other)
    {
    }

    protected virtual void TriggerStays(Collider other)
    {
    }

    protected virtual void TriggerEnded(Collider other)
    {
    }

    protected virtual void ContactBegan(Contact contact)
    {
    }

    protected virtual void ContactStays(Contact contact)
    {
    }

    protected virtual void ContactEnded(Contact contact)
    {
    }

    protected virtual void TriggerBegan2D(Collider2D other)
    {
    }

    protected virtual void TriggerStays2D(Collider2D other)
    {
    }

    protected virtual void TriggerEnded2D(Collider2D other)
    {
    }

    protected virtual void ContactBegan2D(Contact2D contact)
    {
    }

    protected virtual void ContactStays2D(Contact2D contact)
    {
    }

    protected virtual void ContactEnded2D(Contact2D contact)
    {
    }

    /// <summary>Called when a joint on the same object breaks. The joint is destroyed after this call.</summary>
    protected virtual void JointBroken2D(Joint2D joint)
    {
    }

    protected virtual void RectSizeChanged()
    {
    }

    // Whether the type overrides this method. Methods that are not overridden are never called, because even an empty one takes time at its
    // first call.
    private bool Has(Steps step) => (TypeInfo.Overridden & step) != 0;

    internal void CallCreated()
    {
        if (Has(Steps.OnCreated))
            OnCreated();
    }

    internal void CallEnabled()
    {
        if (Has(Steps.OnEnabled))
            OnEnabled();
    }

    internal void CallDisabled()
    {
        if (Has(Steps.OnDisabled))
            OnDisabled();
    }

    internal void CallDestroyed()
    {
        if (Has(Steps.OnDestroyed))
            OnDestroyed();
    }

    internal void CallFirstFrame()
    {
        if (Has(Steps.OnFirstFrame))
            OnFirstFrame();
    }

    internal IEnumerator? CallFirstFrameRoutine() => Has(Steps.FirstFrameRoutine) ? FirstFrameRoutine() : null;

    internal void CallPhysicsStep() => PhysicsStep();
    internal void CallFrameStep() => FrameStep();
    internal void CallLateStep() => LateStep();
    internal void CallScreenPass() => ScreenPass();
    internal void CallPause(bool paused) => OnPause(paused);
    internal void CallFocus(bool focused) => OnFocus(focused);
    internal void CallQuit() => OnQuit();
    internal void CallTriggerBegan(Collider other) => TriggerBegan(other);
    internal void CallTriggerStays(Collider other) => TriggerStays(other);
    internal void CallTriggerEnded(Collider other) => TriggerEnded(other);
    internal void CallContactBegan(Contact contact) => ContactBegan(contact);
    internal void CallContactStays(Contact contact) => ContactStays(contact);
    internal void CallContactEnded(Contact contact) => ContactEnded(contact);
    internal void CallTriggerBegan2D(Collider2D other) => TriggerBegan2D(other);
    internal void CallTriggerStays2D(Collider2D other) => TriggerStays2D(other);
    internal void CallTriggerEnded2D(Collider2D other) => TriggerEnded2D(other);
    internal void CallContactBegan2D(Contact2D contact) => ContactBegan2D(contact);
    internal void CallContactStays2D(Contact2D contact) => ContactStays2D(contact);
    internal void CallContactEnded2D(Contact2D contact) => ContactEnded2D(contact);
    internal void CallJointBroken2D(Joint2D joint) => JointBroken2D(joint);
    internal void CallRectSizeChanged() => RectSizeChanged();

    /// <summary>Called when the component was put on its object, also in a template. Only for components of the platform layer.</summary>
    internal virtual void Attached()
    {
    }

    /// <summary>Called when the component starts to run, before its method OnEnabled. Only for components of the platform layer.</summary>
    internal virtual void Entered()
    {
    }

    /// <summary>
    /// Called immediately when the component stops running, before its method OnDisabled. Only for components of the platform layer.
    /// </summary>
    internal virtual void Left()
    {
    }

    /// <summary>Called when the component has entered a scene, active or not. Only for components of the platform layer.</summary>
    internal virtual void Placed()
    {
    }

    /// <summary>
    /// Called immediately when the component is destroyed, before its method OnDestroyed. Only for components of the platform layer.
    /// </summary>
    internal virtual void Removed()
    {
    }

    /// <summary>Called when a parent of this object was moved to another parent. Only for components of the platform layer.</summary>
    internal virtual void ParentsChanged()
    {
    }

    /// <summary>
    /// Copies the settings of the original. The map replaces references to objects in the copied tree by references to their copies.
    /// </summary>
    internal virtual void CopySettings(Component original, CopyMap map)
    {
        _enabled = original._enabled;
        map.CopyFields(original, this);
    }
}
