namespace Game;

public sealed partial class FighterController
{
    /// <summary>One move of a fighter.</summary>
    public sealed class AnimationInfo
    {
        public AnimationClip? animClip;

        /// <summary>Heard at the moment of action.</summary>
        public AudioClip? sfxClip;

        /// <summary>Point where the strike lands.</summary>
        public Transform? actionPosition;

        /// <summary>Seconds from the clip's begin to the moment of action.</summary>
        public float actionDelay;

        /// <summary>Whether the move strikes the other fighter.</summary>
        public bool isAHit;
    }
}
