/*
 * Adds no members to IAssetsService; using this name only causes a compiler warning.
 */
namespace Palvane;

[Obsolete("AssetsModule is obsolete. Use AssetsService instead.")]
public interface AssetsModule : IAssetsService;
