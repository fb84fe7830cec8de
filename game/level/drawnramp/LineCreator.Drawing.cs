namespace Game;

// Lets the player draw the ramp: the finger moves a pointer, and the current part of the line extends from its start toward the
// pointer.
public sealed partial class LineCreator
{
    /// <summary>
    /// Follows the finger in steps of this many canvas units, because a quick finger can pass many parts of the line within one
    /// frame.
    /// </summary>
    private const float Stride = 5;

    private LinePart? currentPart;

    // Number of parts, including the one that is being drawn.
    private int partIndex;
    private Vector2 handPointerStartPos;
    private Vector2 mouseStartPos;

    // The point up to which the finger's movement has been handled.
    private Vector2 mousePos;
    private Vector2 currentPartPos0;
    private bool pointerDown;

    private Vector2 HandPos => handPointer!.AnchoredPosition + handPointerDeltaPos;

    private Vector2 MouseCanvasPos => canvas!.ScreenToCanvas(PlayerInput.PointerPosition, Camera.Main);

    public void PointerDown()
    {
        if (pointerDown)
            return;
        pointerDown = true;
        ResetPointerStartPos();
        SetButtons(false);
    }

    public void PointerUp()
    {
        if (!pointerDown)
            return;
        pointerDown = false;
        // Remove only a part that was being drawn. A touch that is too short to start one must not remove a placed part.
        var isDrawn = currentPart != null;
        if (partIndex > (isDrawn ? 1 : 0))
            SetButtons(true);
        if (isDrawn)
            Undo(false);
    }

    protected override void FrameStep()
    {
        if (!isReady || !pointerDown)
            return;
        var from = mousePos;
        var offset = MouseCanvasPos - from;
        var strides = Math.Max(1, (int)MathF.Ceiling(offset.Length() / Stride));
        for (var i = 1; i <= strides; i++)
        {
            mousePos = from + offset * i / strides;
            DrawOn();
        }
    }

    private void DrawOn()
    {
        if (partIndex > CarParameterManager.AvailableDrawRampChunks || partIndex >= lineParts.Length)
        {
            SetPulseAnim(true);
            return;
        }
        handPointer!.AnchoredPosition = handPointerStartPos + mousePos - mouseStartPos;
        if (currentPart == null)
            NextPart();
        var part = currentPart!;
        var distance = Vector2.Distance(currentPartPos0, HandPos);
        part.SetPos(
            currentPartPos0.X, currentPartPos0.Y, Maths.Clamp(distance, minPartHeight, maxPartHeight), LookAtPointerRotation(part));
        if (distance <= maxPartHeight)
            return;
        ResetPointerStartPos(part);
        NextPart();
    }

    private void NextPart()
    {
        SfxManager.Instance?.PlaySound(ClipType.resultPageTick, 0.7f, pitchStart + pitchDelta * partIndex, 0, false);
        Vibration.PlayMediumVibe(false);
        currentPartPos0 = HandPos;
        var prevPart = currentPart;
        var next = lineParts[partIndex++];
        currentPart = next;
        next.Object.SetActive(true);
        if (prevPart != null)
        {
            prevPart.completed = true;
            next.SetPos(currentPartPos0.X, currentPartPos0.Y, minPartHeight, LookAtPointerRotation(prevPart));
        }
        InitRamp();
        SetChunkText();
    }

    /// <summary>Direction from the start of the part to the hand pointer, in degrees. 0 is straight up.</summary>
    private float LookAtPointerRotation(LinePart part)
    {
        var direction = Maths.Normalise(part.Transform.Position - handPointer!.Position);
        return MathF.Atan2(direction.Y, direction.X) * Maths.ToDegrees + 90;
    }

    /// <summary>
    /// Called when the finger touches the screen. From now on, the hand pointer moves along with the finger, but doesn't jump to it.
    /// </summary>
    public void ResetPointerStartPos()
    {
        mousePos = MouseCanvasPos;
        FollowFromHere();
    }

    private void FollowFromHere() => (handPointerStartPos, mouseStartPos) = (handPointer!.AnchoredPosition, mousePos);

    /// <summary>Moves the hand pointer to the end of a part, where the next part begins.</summary>
    private void ResetPointerStartPos(LinePart part)
    {
        handPointer!.Position = part.GetEndWorldPos();
        FollowFromHere();
        currentPartPos0 = HandPos;
    }
}
