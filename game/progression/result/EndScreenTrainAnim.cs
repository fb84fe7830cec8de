/*
 * Runs the train in two halves that work at different times. The gauge calls UpdateAnim with its
 * progress, which moves the train along X and marks each carriage that has passed fallTrigger.
 * FrameStep then moves the marked carriages and the barrier's parts on its own, also after those
 * calls have ended. While carriages fall, it writes the lowered index into the MultiplierIndicator
 * above this object. Stop freezes that index but lets the fall go on.
 */
using System.Globalization;

namespace Game;

/// <summary>
/// A multiplier gauge that shows a train. The train breaks through a barrier at the end of the rails, and its carriages fall down one by
/// one. Each fallen carriage lowers the multiplier by one step.
/// </summary>
public sealed class EndScreenTrainAnim : Component
{
    private const int BestIndex = 4;
    private const float FallRate = 3;

    public Vector3 animPosition0;
    public Vector3 animPosition1;
    public Transform? trainParent;
    public Transform? fallTrigger;
    public Transform? barrierParent;
    public Transform? barrierTrigger;
    public UiText? multiplierTxt;
    public SceneObject? redSemafor;
    public AnimatedObject?[] animatedObjectsToStop = [];

    private Piece[] _train = [];
    private Piece[] _barrier = [];
    private bool barrierAnim;
    private bool _isStopped;
    private int currentMultiplierIndex = BestIndex;
    private MultiplierIndicator? multiplierIndicator;

    private sealed class Piece(Transform place, Vector3 velocity, Vector3 spin)
    {
        public Transform Place { get; } = place;
        public bool Falls { get; set; }

        /// <summary>
        /// Starts at zero and nears the constructor's velocity in Fall. Fly does not use it.
        /// </summary>
        private Vector3 _velocity;
        private Vector3 _spin;

        public void Fly() => Move(velocity, spin);

        public void Fall()
        {
            // Closes FallRate * Delta of the gap to full speed per frame, so a carriage tips over
            // gently. With a target of -90 and a frame of 0.02 s, the first step is 6 %, a speed
            // of -5.4.
            _velocity = Maths.Lerp(_velocity, velocity, FallRate * Time.Delta);
            _spin = Maths.Lerp(_spin, spin, FallRate * Time.Delta);
            Move(_velocity, _spin);
        }

        private void Move(Vector3 offset, Vector3 turn)
        {
            Place.Move(offset * Time.Delta, own: false);
            Place.Turn(turn * Time.Delta);
        }
    }

    /// <summary>Whether the sound of the rolling train may play. True while the train is on its rails.</summary>
    public bool allowLoopSound { get; private set; } = true;

    protected override void OnFirstFrame()
    {
        multiplierIndicator = Above<MultiplierIndicator>();
        if (trainParent != null)
        {
            _train = Array.ConvertAll(trainParent.Children, static part => new Piece(
                part, new Vector3(0, Chance.Range(0.9f, 1.1f) * -90, 0), new Vector3(0, 0, Chance.Range(0.9f, 1.1f) * -40)));
            // The array is already built, so this piece keeps index 0 although it is now the last
            // child. FrameStep counts by that index.
            if (_train.Length > 0)
                _train[0].Place.SetAsLastSibling();
        }
        // Range(0, 2) yields 0 or 1, which becomes -1 or 1. A part thus flies up or down at 90 to
        // 198 units per second, and none goes straight ahead.
        if (barrierParent != null)
            _barrier = Array.ConvertAll(barrierParent.Children, static part => new Piece(
                part,
                new Vector3(Chance.Range(0.8f, 1.2f) * 240, (Chance.Range(0, 2) * 2 - 1) * Chance.Range(0.5f, 1.1f) * 180, 0),
                new Vector3(0, 0, Chance.Range(-1f, 1f) * 180)));
        multiplierIndicator.OrNone()?.CurrentPowerIndex = currentMultiplierIndex;
        ShowMultiplier(6);
        // Nothing falls or flies until UpdateAnim switches the component on again.
        Enabled = false;
    }

    private void ShowMultiplier(int multiplier)
    {
        multiplierTxt.OrNone()?.Text = string.Create(CultureInfo.InvariantCulture, $"x{multiplier}");
    }

    /// <param name="animFactor">Progress of the animation, 0 to 1.</param>
    public void UpdateAnim(float animFactor)
    {
        Enabled = true;
        trainParent.OrNone()?.LocalPosition = Maths.Lerp(animPosition0, animPosition1, animFactor);
        for (var i = 0; i < _train.Length; i++)
        {
            var piece = _train[i];
            var at = piece.Place.Position.X;
            if (!barrierAnim && barrierTrigger != null && at > barrierTrigger.Position.X)
            {
                barrierAnim = true;
                SfxManager.Instance?.PlaySound(ClipType.carHitHorn);
            }
            if (piece.Falls || fallTrigger == null || at <= fallTrigger.Position.X)
                continue;
            piece.Falls = true;
            if (i != _train.Length - 1)
                continue;
            // Cleared before the delayed stop, because the gauge requests the loop in each frame
            // of the run and would start it again.
            allowLoopSound = false;
            CallLater(StopSound, 0.5);
        }
    }

    private void StopSound() => SfxManager.Instance?.StopSound(ClipType.blender);

    protected override void FrameStep()
    {
        // With 6 pieces and index 4, piece 0 costs nothing (4 < 4 fails), piece 1 lowers the index
        // to 3, piece 2 to 2 and piece 4 to 0. Comparing with the current index keeps a piece that
        // falls for many frames from taking more than its step.
        for (var i = 0; i < _train.Length; i++)
        {
            if (!_train[i].Falls)
                continue;
            // Each carriage that falls takes one multiplier away, until the player stops the gauge.
            if (!_isStopped && _train.Length - 2 - i < currentMultiplierIndex)
                LoseMultiplier();
            _train[i].Fall();
        }
        if (barrierAnim)
            foreach (var piece in _barrier)
                piece.Fly();
    }

    /// <summary>
    /// Has no effect at index 0. The last piece relies on this, since its comparison, -1 &lt; 0,
    /// still holds there.
    /// </summary>
    private void LoseMultiplier()
    {
        if (currentMultiplierIndex == 0 || multiplierIndicator == null)
            return;
        multiplierIndicator.CurrentPowerIndex = --currentMultiplierIndex;
        ShowMultiplier(multiplierIndicator.GetCurrentMultiplier());
    }

    public void Stop()
    {
        redSemafor.OrNone()?.SetActive(true);
        foreach (var anim in animatedObjectsToStop)
            anim.OrNone()?.Disable();
        _isStopped = true;
    }
}
