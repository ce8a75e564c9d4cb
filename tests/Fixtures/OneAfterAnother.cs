// Component and listener tables are kept per type for the whole process, so two worlds of two tests must never live at once.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
