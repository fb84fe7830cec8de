/*
 * Adds nothing to ActivityService; using this name is a compile error.
 */
namespace Palvane;

[Obsolete("Use ActivityService.", true)]
public class ActivityModule : ActivityService;
