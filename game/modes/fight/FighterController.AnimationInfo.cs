namespace Game;

public sealed partial class FighterController
{
    /// <summary>One move of a fighter.</summary>
    public sealed class AnimationInfo
    {
        public AnimationClip? animClip;

        /// <summary>Sound played when the move takes effect, for example when a strike lands.</summary>
        public AudioClip? sfxClip;

        /// <summary>Point where the strike lands.</summary>
        public Transform? actionPosition;

        /// <summary>
        /// Time from the start of the clip until the move takes effect (until a strike lands, for example), in seconds.
        /// </summary>
        public float actionDelay;

        /// <summary>Whether the move strikes the other fighter.</summary>
        public bool isAHit;
    }
}
