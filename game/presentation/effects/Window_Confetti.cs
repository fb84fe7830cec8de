/*
 * Creates its confetti pieces up front and reuses them, so a shower only shows, moves and hides
 * existing objects. Show enables the component and starts the routine that ends the emission. From
 * then on FrameStep moves the pieces in use, lets Emit start free ones through Spawn, and turns
 * the component off once emission has ended and no piece is falling. currentMoveSpeedMultiplier
 * sets both the batch size and the starting speed, and is not reset between showers.
 */
namespace Game;

/// <summary>Drops confetti over its rectangle from a fixed pool. The first shower after creation starts dense and fast.</summary>
public sealed class Window_Confetti : Component
{
    private const float FirstMultiplier = 6;
    private const float SlowdownMultiplier = 0.95f;

    /// <summary>The template of one piece of confetti, an image.</summary>
    public SceneObject? pfConfetti;

    public Color[] colorArray = [];

    /// <summary>Seconds between two new pieces of confetti.</summary>
    public float SPAWN_TIMER_MAX = 0.033f;

    /// <summary>Maximum number of pieces of confetti in the air.</summary>
    public int SPAWN_COUNT_MAX = 300;

    /// <summary>Minimum and maximum size of a piece of confetti, relative to the template.</summary>
    public Vector2 SIZE_RANGE = new(0.8f, 1.2f);

    private RectTransform _area = null!;
    /// <summary>
    /// Stays empty without a template, and a shower then shows nothing.
    /// </summary>
    private Confetti[] confettiTab = [];
    private float spawnTimer;
    private float currentMoveSpeedMultiplier = FirstMultiplier;
    private bool enableEmission;

    protected override void OnCreated()
    {
        _area = (RectTransform)Transform;
        if (pfConfetti == null)
            return;
        confettiTab = new Confetti[SPAWN_COUNT_MAX];
        for (var i = 0; i < confettiTab.Length; i++)
            confettiTab[i] = new Confetti(Copy(pfConfetti, Transform));
    }

    /// <summary>Shows confetti for the given seconds of game time. A call during a shower does not extend it.</summary>
    public void Show(float duration)
    {
        if (enableEmission)
            return;
        Enabled = true;
        // Stays false if no routine was started, since nothing would then end the emission.
        enableEmission = StartRoutine(StopLater(duration)) is not null;
    }

    private IEnumerator StopLater(float duration)
    {
        yield return Wait.Seconds(duration);
        enableEmission = false;
    }

    /// <summary>Ends the shower of confetti, because hiding the object also stops the routine that would end it.</summary>
    protected override void OnDisabled() => enableEmission = false;

    protected override void FrameStep()
    {
        var delta = Time.Delta;
        var falling = false;
        foreach (var piece in confettiTab)
        {
            if (!piece.used)
                continue;
            piece.Fall(delta);
            // Read after Fall, which clears the flag when the piece passes the bottom edge.
            falling |= piece.used;
        }
        if (enableEmission)
            Emit(delta);
        else if (!falling)
            Enabled = false;
        // The target of 0.95 lies below 1 so that the value gets past 1 and the slowdown ends.
        // With a delta of 0.02, 6 becomes 6 - 5.05 * 0.04 = 5.798.
        if (currentMoveSpeedMultiplier > 1)
            currentMoveSpeedMultiplier = Maths.Lerp(currentMoveSpeedMultiplier, SlowdownMultiplier, 2 * delta);
    }

    private void Emit(float delta)
    {
        spawnTimer -= delta;
        if (spawnTimer > 0)
            return;
        // Adding the interval keeps the overshoot: 0.010 left and a delta of 0.016 give -0.006, so
        // the next wait is 0.027. A long frame still starts only one batch.
        spawnTimer += SPAWN_TIMER_MAX;
        // A batch has 6 pieces at first and 1 once the multiplier is down to 1 or less. It is cut
        // short if too few pieces are free.
        var count = (int)MathF.Ceiling(currentMoveSpeedMultiplier);
        foreach (var piece in confettiTab)
        {
            if (piece.used)
                continue;
            Spawn(piece);
            if (--count == 0)
                return;
        }
    }

    private void Spawn(Confetti piece)
    {
        // An area of 800 by 600 gives an x from -400 to 400, a start at y = 300 and a bottom at
        // -300.
        var half = _area.Size / 2;
        var place = new Vector2(Chance.Range(-half.X, half.X), half.Y);
        var color = colorArray.Length > 0 ? colorArray[Chance.Range(0, colorArray.Length)] : Color.White;
        piece.Start(place, -half.Y, currentMoveSpeedMultiplier, color, Chance.Range(SIZE_RANGE.X, SIZE_RANGE.Y));
    }

    private sealed class Confetti
    {
        public bool used;

        private readonly SceneObject _object;
        private readonly RectTransform _rect;
        private readonly Image? _image;
        private Vector2 anchoredPosition;
        private Vector3 euler;
        private float eulerSpeed;
        private Vector2 moveAmount;
        private float minimumY;
        private float moveSpeedMultiplier;

        public Confetti(SceneObject piece)
        {
            _object = piece;
            _rect = (RectTransform)piece.Transform;
            _image = piece.Get<Image>();
            piece.SetActive(false);
        }

        public void Start(Vector2 place, float bottom, float multiplier, Color color, float size)
        {
            used = true;
            _object.SetActive(true);
            _rect.AnchoredPosition = anchoredPosition = place;
            minimumY = bottom;
            moveSpeedMultiplier = multiplier;
            _rect.SizeDelta *= size;
            euler = new Vector3(0, 0, Chance.Range(0f, 360f));
            eulerSpeed = Chance.Range(100f, 200f);
            // Gives 0 or 1, so about half of the pieces spin the other way.
            if (Chance.Range(0, 2) == 0)
                eulerSpeed = -eulerSpeed;
            _rect.LocalEuler = euler;
            moveAmount = new Vector2(0, Chance.Range(-450f, -300f));
            _image.OrNone()?.Color = color;
        }

        public void Fall(float delta)
        {
            // With a speed of -400, a multiplier of 6 and a delta of 0.02, the piece drops 48
            // units.
            anchoredPosition += moveAmount * (moveSpeedMultiplier * delta);
            // Each piece slows down on its own after its start, and Math.Max holds it at normal
            // speed, 1.
            if (moveSpeedMultiplier > 1)
                moveSpeedMultiplier = Math.Max(1, Maths.Lerp(moveSpeedMultiplier, SlowdownMultiplier, 2.5f * delta));
            _rect.AnchoredPosition = anchoredPosition;
            euler.Z += eulerSpeed * delta;
            _rect.LocalEuler = euler;
            if (anchoredPosition.Y >= minimumY)
                return;
            used = false;
            _object.SetActive(false);
        }
    }
}
