namespace Game;

/// <summary>The mini-games in which electrodes are dragged onto the chest one after another while a monitor shows the heartbeat.</summary>
public abstract class ElectrodeGame : MiniGameBase
{
    private const float SpotSize = 1;

    // Pieces of the heartbeat line whose local x is below this value are still outside the monitor.
    private const float MonitorEdge = -3.4f;

    /// <summary>
    /// The heartbeat line on the monitor consists of pieces. A piece that moves beyond this local x continues at the other end.
    /// </summary>
    public float defMaxX = 4;

    /// <summary>Distance from one piece of the monitor's line to the next.</summary>
    public float defDelta = 2.2f;

    /// <summary>Pieces of the monitor's line, from left to right.</summary>
    public SpriteRenderer[] defLines = [];

    public Sprite? defLifeSignal;
    public Sprite? defNoLifeSignal;

    /// <summary>How fast the heartbeat line moves across the monitor.</summary>
    public float defSpeed = 5;
    public Transform defibrilattoStartPos = null!;
    public List<AnimatedObject> animatonsOnEndAction = [];
    public AudioClipPlayer? defibrilatorUseAudio;
    public AudioClipPlayer? ekgAliveAudio;
    public AudioClipPlayer? electrodeActiveAudio;
    public AudioClipPlayer? defibrilatorActiveAudio;

    /// <summary>Delay before the first electrode can be dragged, in seconds.</summary>
    public float defDelay;

    /// <summary>
    /// The electrode that the player has to place now. Null from the moment when it has done its work until the next electrode appears.
    /// </summary>
    public DoctorMiniGameTarget? lastTarget { get; private protected set; }

    private protected void SwitchOn()
    {
        foreach (var target in allMiniGameTargets)
            target.Object.SetActive(false);
        defibrilatorActiveAudio.OrNone()?.PlayRandom();
    }

    /// <summary>Moves the heartbeat line across the monitor.</summary>
    public void Defibrillator()
    {
        for (var i = 0; i < defLines.Length; i++)
        {
            var line = defLines[i].Transform;
            var at = line.LocalPosition;
            if (at.X > defMaxX)
            {
                at.X = defLines[(i + 1) % defLines.Length].Transform.LocalPosition.X - defDelta;
                defLines[i].Sprite = isWin ? defLifeSignal : defNoLifeSignal;
                if (isWin)
                    HearHeart();
            }
            line.LocalPosition = at + Vector3.Transform(new Vector3(defSpeed * Time.Delta, 0, 0), line.LocalRotation);
        }
    }

    /// <summary>Called when a heartbeat of a recovered patient appears on the monitor.</summary>
    private protected virtual void HearHeart() => ekgAliveAudio.OrNone()?.PlayRandom();

    /// <summary>Shows a single heartbeat on the next piece of the monitor's line.</summary>
    public void DefSignal()
    {
        SpriteRenderer? next = null;
        var nearest = float.MaxValue;
        foreach (var line in defLines)
        {
            var x = line.Transform.LocalPosition.X;
            if (x >= MonitorEdge || -x >= nearest)
                continue;
            nearest = -x;
            next = line;
        }
        next.OrNone()?.Sprite = defLifeSignal;
        ekgAliveAudio.OrNone()?.PlayRandom();
    }

    /// <returns>False while the electrode cannot be dragged yet.</returns>
    private protected bool WorkWithElectrode()
    {
        if (lastTarget == null)
        {
            TakeNext();
            return true;
        }
        defDelay -= Time.Delta;
        if (defDelay > 0)
            return false;
        var electrode = lastTarget.movableElement;
        Drag(electrode);
        if (Flat.Distance(lastTarget.target.Position, electrode.Position) < SpotSize)
        {
            allowTimeFlow = true;
            lastTarget.progress = Maths.Clamp01(lastTarget.progress + Time.Delta / currActionTime);
        }
        if (lastTarget.progress >= 1 && !lastTarget.done)
            Fire(lastTarget);
        return true;
    }

    private void TakeNext()
    {
        var next = allMiniGameTargets.Find(static target => !target.done && !target.Object.Active);
        if (next == null)
            return;
        lastTarget = next;
        next.Object.SetActive(true);
        next.movableElement.Position = defibrilattoStartPos.Position;
        electrodeActiveAudio.OrNone()?.PlayRandom();
        Taken(next);
    }

    private protected virtual void Taken(DoctorMiniGameTarget electrode)
    {
    }

    private void Drag(Transform electrode)
    {
        if (PlayerInput.PointerDown)
            electrodeActiveAudio.OrNone()?.PlayRandom();
        var (goal, rate) = PlayerInput.PointerHeld
            ? (tool.Transform.Position - new Vector3(0, 0, 2), 60)
            : (defibrilattoStartPos.Position, 3);
        electrode.Position = Maths.Lerp(electrode.Position, goal, rate * Time.Delta);
    }

    private void Fire(DoctorMiniGameTarget electrode)
    {
        electrode.movableElement.Position = electrode.target.Position - Vector3.UnitZ;
        electrode.PlayFinishAnimations();
        ElementDone(electrode.movableElement.Position);
        lastTarget = null;
        Fired();
        defibrilatorUseAudio.OrNone()?.PlayRandom();
        OnDoneEvent.Raise();
        Vibration.PlayMediumVibe(false);
        DefSignal();
        foreach (var tween in animatonsOnEndAction)
            tween.Enable();
    }

    private protected virtual void Fired()
    {
    }

    /// <summary>Places the progress ring around the electrode.</summary>
    private protected void PlaceRing()
    {
        if (lastTarget == null || toolProgressBar == null)
            return;
        var at = lastTarget.movableElement.Position;
        toolProgressBar.Transform.Position = at with { Z = toolProgressBar.Transform.Position.Z };
    }
}
