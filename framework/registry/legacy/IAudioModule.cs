/*
 * Adds no members, so an implementing class is also an IAudioService.
 */
namespace Palvane;

[Obsolete("Use IAudioService.")]
public interface IAudioModule : IAudioService;
