/*
 * Reads the wish from the arguments, chooses the exhibits, then lists or photographs them. The
 * exit code is 2 for arguments that can't be read, 1 when nothing matches or the photographer
 * finds trouble, and otherwise 0.
 */
using Screens;

var wish = Wish.From(args);
if (wish is null)
{
    Console.Error.WriteLine(Wish.Help);
    return 2;
}
var chosen = Exhibit.All().Where(wish.Includes).ToList();
// A sample takes the approved exhibits of each class, or its first if none is approved.
if (wish.IsSample) chosen = [.. chosen.GroupBy(static exhibit => exhibit.Class).SelectMany(ApprovedOrFirst)];
// Approving without names renews existing approvals only and adds no new ones.
if (wish is { IsApproval: true, Names: [] }) chosen.RemoveAll(static exhibit => !exhibit.Approved.Exists);
if (wish.IsList)
{
    foreach (var exhibit in chosen) Console.WriteLine(exhibit.Name);
    return 0;
}
if (chosen.Count == 0)
{
    Console.Error.WriteLine($"There is no screen {string.Join(", ", wish.Names)}; --list names them all.");
    return 1;
}
return new Photographer(wish).TakeAll(chosen) ? 0 : 1;

// A group has at least one member, so First can't fail here.
static IEnumerable<Exhibit> ApprovedOrFirst(IEnumerable<Exhibit> screen) => screen.Where(static exhibit => exhibit.Approved.Exists).DefaultIfEmpty(screen.First());
