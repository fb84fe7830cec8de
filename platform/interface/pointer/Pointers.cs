namespace Stage;

/// <summary>Notifies interface elements and colliders when they are pressed, released or clicked.</summary>
internal static class Pointers
{
    /// <summary>Distance in screen units that a press must move along a list to become a scroll.</summary>
    private const float ScrollAfter = 20;

    /// <summary>Distance in screen units that one notch of the mouse wheel scrolls a list.</summary>
    private const float ScrollByWheel = 120;

    private static readonly List<Press> Presses = [];
    private static readonly Stack<Press> Spare = new();
    private static readonly List<Canvas> Canvases = [];
    private static readonly List<RayHit> Hits = [];

    public static bool IsOn => EventSystem.Current is not null && PointerModule.Current is { Gone: false };

    public static bool IsElementHeld
    {
        get
        {
            foreach (var press in Presses)
                if (press.Holder is not null)
                    return true;
            return false;
        }
    }

    public static void Reset()
    {
        Presses.Clear();
        PointerModule.Current = null;
    }

    public static void Send()
    {
        if (
            PlayerInput.Wheel is not 0 and var notches
            && IsOn
            && Hit(PlayerInput.PointerPosition) is { } under
            && ListAbove(under.Transform) is { } list
        )
            list.ScrollTo(list.Distance - notches * ScrollByWheel);
        var fingers = PlayerInput.Fingers;
        for (var i = 0; i < fingers.Length; i++)
        {
            var finger = fingers[i];
            if (finger.Id < 0)
                continue;
            switch (finger.Phase)
            {
                case TouchPhase.Began:
                    Begin(finger);
                    break;
                case TouchPhase.Moved:
                    if (Find(finger.Id) is { } moved)
                        Move(moved, finger.Position);
                    break;
                case TouchPhase.Ended:
                    if (Find(finger.Id) is { } ended)
                        End(ended, finger.Position, clicks: !finger.TakenAway);
                    else
                        ScreenButtons.Release(finger.Id, finger.Position, clicks: !finger.TakenAway);
                    break;
            }
        }
    }

    private static Press? Find(int finger)
    {
        foreach (var press in Presses)
            if (press.Finger == finger)
                return press;
        return null;
    }

    private static void Begin(Finger finger)
    {
        if (ScreenButtons.TakePress(finger.Id, finger.Position))
            return;
        var press = Spare.Count > 0 ? Spare.Pop() : new Press();
        press.Finger = finger.Id;
        press.Start = finger.Position;
        Presses.Add(press);
        press.DocumentElement = IsOn ? LayoutDocument.HitAny(finger.Position) : null;
        var hit = IsOn && press.DocumentElement is null ? Hit(finger.Position) : null;
        if (hit is not null)
            PressElement(press, hit);
        PressCollider(press, hit is not null || press.DocumentElement is not null);
    }

    private static void PressElement(Press press, Graphic hit)
    {
        var rect = (RectTransform)hit.Transform;
        if (!CanvasGroup.LetsAct(rect))
            return;
        press.Area = rect.Area;
        Matrix3x2.Invert(Flat(rect), out press.FromScreen);
        press.List = ListAbove(rect);
        press.Holder = Receiver(rect, PointerEventKind.Down);
        press.ClickTarget = Receiver(rect, PointerEventKind.Click);
        if (press.Holder is not { } holder)
            return;
        press.Dragged = holder.Get<Control>() is { Drags: true } control ? control : null;
        if (press.Dragged is { CanAct: true } dragged)
            Guard(dragged, press.Start, static (control, point) => control.Pressed(point));
        Deliver(holder, PointerEventKind.Down, new PointerInfo(press.Finger, press.Start));
    }

    private static ScrollView? ListAbove(Transform at)
    {
        for (var up = at; up is not null; up = up.ParentRef)
            if (up is RectTransform { Scroll: { Running: true } list })
                return list;
        return null;
    }

    private static void Move(Press press, Vector2 point)
    {
        if (press.Dragged is { } control)
        {
            if (!control.Gone && control.CanAct)
                Guard(control, point, static (c, p) => c.Dragged(p));
            return;
        }
        if (press.List is not { Gone: false } list)
            return;
        if (!press.Scrolls)
        {
            if (Math.Abs(point.Y - press.Start.Y) < ScrollAfter)
                return;
            press.Scrolls = true;
            press.ScrollFrom = list.Distance - point.Y;
            press.ClickTarget = null;
            Release(press, point);
        }
        list.ScrollTo(press.ScrollFrom + point.Y);
    }

    private static void End(Press press, Vector2 point, bool clicks)
    {
        // Report the movement first, because a quick finger can move and lift within one frame.
        if (point != press.Start)
            Move(press, point);
        Release(press, point);
        if (clicks)
        {
            Click(press, point);
            ClickDocument(press, point);
        }
        EndCollider(press, point, clicks);
        Forget(press);
    }

    /// <summary>Tells the pressed object that it was released.</summary>
    private static void Release(Press press, Vector2 point)
    {
        if (press.Holder is not { } holder)
            return;
        press.Holder = null;
        Deliver(holder, PointerEventKind.Up, new PointerInfo(press.Finger, point));
    }

    private static void Click(Press press, Vector2 point)
    {
        if (press.ClickTarget is not { Gone: false, Active: true } target || !IsOn)
            return;
        var over = Hit(point) is { } hit ? Receiver(hit.Transform, PointerEventKind.Click) : null;
        if (!ReferenceEquals(over, target) && !press.IsClickArea(point))
            return;
        Deliver(target, PointerEventKind.Click, new PointerInfo(press.Finger, point));
    }

    private static void ClickDocument(Press press, Vector2 point)
    {
        if (press.DocumentElement is not { } element || !IsOn || !ReferenceEquals(LayoutDocument.HitAny(point), element))
            return;
        try
        {
            element.Click();
        }
        catch (Exception error)
        {
            EngineLog.Failure(null, error);
        }
    }

    private static void Forget(Press press)
    {
        Presses.Remove(press);
        press.Holder = press.ClickTarget = null;
        press.Dragged = null;
        press.DocumentElement = null;
        press.List = null;
        press.Scrolls = false;
        press.Collider = null;
        Spare.Push(press);
    }

    /// <summary>Releases all pressed elements without a click. Called when the player can no longer press elements.</summary>
    public static void ReleaseElements()
    {
        for (var i = 0; i < Presses.Count; i++)
        {
            var press = Presses[i];
            press.ClickTarget = null;
            press.DocumentElement = null;
            press.Dragged = null;
            press.List = null;
            Release(press, press.Start);
        }
    }

    /// <summary>Releases pressed objects that were destroyed. Must be called before their methods OnDisabled and OnDestroyed.</summary>
    public static void ReleaseDestroyed()
    {
        for (var i = 0; i < Presses.Count; i++)
            if (Presses[i].Holder is { Gone: true })
                Release(Presses[i], PlayerInput.PointerPosition);
    }

    // Returns the nearest object that listens for the event: the pressed object itself or one of its parents.
    private static SceneObject? Receiver(Transform from, PointerEventKind kind)
    {
        for (var at = from; at is not null; at = at.ParentRef)
            foreach (var part in at.Owner.Components)
                if (Listens(part, kind))
                    return at.Owner;
        return null;
    }

    private static bool Listens(Component part, PointerEventKind kind) => part switch
    {
        Control => true,
        PointerEvents events => kind == PointerEventKind.Click
            ? events.OnClick.HasAny
            : events.OnDown.HasAny || events.OnUp.HasAny,
        _ => kind == PointerEventKind.Click ? part is IPointerClick : part is IPointerDown or IPointerUp,
    };

    private static void Deliver(SceneObject target, PointerEventKind kind, PointerInfo pointer)
    {
        // Only notifies the components that exist now, because listeners may add and destroy components.
        var parts = target.Parts;
        var count = target.PartCount;
        for (var i = 0; i < count && i < parts.Length; i++)
        {
            var part = parts[i];
            try
            {
                if (part is PointerEvents events)
                    events.Send(kind);
                else if (part is Control control && kind == PointerEventKind.Click && control.CanAct)
                    control.Clicked();
                switch (kind)
                {
                    case PointerEventKind.Down:
                        (part as IPointerDown)?.OnPointerDown(pointer);
                        break;
                    case PointerEventKind.Up:
                        (part as IPointerUp)?.OnPointerUp(pointer);
                        break;
                    default:
                        (part as IPointerClick)?.OnPointerClick(pointer);
                        break;
                }
            }
            catch (Exception error)
            {
                EngineLog.Failure(part, error);
            }
        }
    }

    private static void Guard(Control control, Vector2 point, Action<Control, Vector2> call)
    {
        try
        {
            call(control, point);
        }
        catch (Exception error)
        {
            EngineLog.Failure(control, error);
        }
    }

    // Tells the collider under the finger that it is pressed, even if an interface element covers it.
    private static void PressCollider(Press press, bool covered)
    {
        press.Collider = ColliderAt(press.Start);
        press.ColliderCovered = covered;
        SendCollider(press, PointerEventKind.Down);
    }

    private static void EndCollider(Press press, Vector2 point, bool clicks)
    {
        if (press.Collider is null)
            return;
        SendCollider(press, PointerEventKind.Up);
        if (clicks && ReferenceEquals(ColliderAt(point), press.Collider))
            SendCollider(press, PointerEventKind.Click);
    }

    private static Component? ColliderAt(Vector2 point)
    {
        if (Camera.Main is not { } camera)
            return null;
        var ray = camera.ScreenRay(point);
        var hit = NearestOn(ray);
        Component? nearest = hit?.Collider;
        // Also looks for 2D colliders, which lie on the plane where z is 0.
        var distance = -ray.Origin.Z / ray.Direction.Z;
        if (!(distance > 0) || hit?.Distance < distance)
            return nearest;
        return Casts2D.Point(Plane2D.Flat(ray.Origin + ray.Direction * distance)) ?? nearest;
    }

    /// <summary>
    /// Finds the nearest collider that can be pressed. Triggers are invisible, so they are only pressed if a component of their object
    /// listens for presses.
    /// </summary>
    private static RayHit? NearestOn(Ray ray)
    {
        Casts.RayAll(ray.Origin, ray.Direction, Hits);
        RayHit? nearest = null;
        foreach (var hit in Hits)
            if (!(hit.Distance >= nearest?.Distance) && (!hit.Collider.IsTrigger || Listens(hit.Object)))
                nearest = hit;
        Hits.Clear();
        return nearest;
    }

    private static bool Listens(SceneObject thing)
    {
        for (var i = 0; i < thing.PartCount; i++)
            if (thing.Parts[i] is PointerEvents or IColliderPointer)
                return true;
        return false;
    }

    private static void SendCollider(Press press, PointerEventKind kind)
    {
        if (press.Collider is not { Gone: false } collider || !collider.Owner.Active)
            return;
        var parts = collider.Owner.Parts;
        var count = collider.Owner.PartCount;
        for (var i = 0; i < count && i < parts.Length; i++)
        {
            var part = parts[i];
            try
            {
                if (part is PointerEvents events && !press.ColliderCovered)
                    events.Send(kind);
                if (part is not IColliderPointer receiver)
                    continue;
                switch (kind)
                {
                    case PointerEventKind.Down:
                        receiver.OnColliderDown();
                        break;
                    case PointerEventKind.Up:
                        receiver.OnColliderUp();
                        break;
                    default:
                        receiver.OnColliderClick();
                        break;
                }
            }
            catch (Exception error)
            {
                EngineLog.Failure(part, error);
            }
        }
    }

    private static Matrix3x2 Flat(RectTransform rect)
    {
        ref readonly var world = ref rect.WorldRef;
        return new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
    }

    public static bool IsOver(Vector2 point) => IsOn && (LayoutDocument.HitAny(point) is not null || Hit(point) is not null);

    /// <summary>The frontmost graphic at this point that does not let presses through.</summary>
    public static Graphic? Hit(Vector2 point)
    {
        CanvasOrder.Fill(Canvases);
        Graphic? found = null;
        for (var i = Canvases.Count - 1; i >= 0 && found is null; i--)
            found = Hit((RectTransform)Canvases[i].Transform, point, true);
        Canvases.Clear();
        return found;
    }

    private static Graphic? Hit(RectTransform rect, Vector2 point, bool blocks)
    {
        if (!rect.Owner.Active || rect.Canvas is { Enabled: false })
            return null;
        if (rect.CanvasGroup is { Enabled: true } group)
            blocks = group.BlocksPointer && (blocks || group.IgnoreParentGroups);
        if (rect.Scroll is { Enabled: true } && !rect.ContainsScreenPoint(point))
            return null;
        for (var i = rect.Kids.Count - 1; i >= 0; i--)
            if (rect.Kids[i] is RectTransform child && Hit(child, point, blocks) is { } found)
                return found;
        return blocks && rect.Graphic is { Enabled: true, TakesPointer: true } graphic && rect.ContainsScreenPoint(point)
            ? graphic
            : null;
    }
}
